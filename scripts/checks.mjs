// All that comes before the journeys, which need the whole machine.
import { sideBySide } from './side-by-side.mjs';

await sideBySide(
  'npm run lint',
  'npm run unit',
  'ng build',
  'node e2e/chromium.ts && npm run build:journeys',
);
