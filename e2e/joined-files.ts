import type { RolldownOptions } from 'rolldown';
import { globSync } from 'node:fs';

/**
 * For the journeys alone, which log in some hundred times: the app loads 250 small files on the way, and takes a
 * quarter more of the processor than with those in one that its pages share. Phones have them at hand.
 */
const options: RolldownOptions = {
  input: globSync('dist/journeys/browser/main-*.js'),
  preserveEntrySignatures: 'allow-extension',
  checks: { ineffectiveDynamicImport: false },
  output: {
    dir: 'dist/journeys/browser',
    entryFileNames: '[name].js',
    minify: { compress: false, mangle: false },
    codeSplitting: {
      groups: [
        { name: 'main', tags: ['$initial'] },
        { name: 'shared', minShareCount: 2 },
      ],
    },
  },
};
export default options;
