// Checks rules, formatting, and the types of sandbox and journeys. Outside CI it skips files that have not changed.
import { sideBySide } from './side-by-side.mjs';

const cache = (name) =>
  process.env.CI ? '' : `--cache --cache-location node_modules/.cache/${name}.json`;

await sideBySide(
  `eslint . ${cache('eslint')}`,
  `prettier --check --log-level=warn . ${cache('prettier')}`,
  'tsc -p tsconfig.node.json',
);
