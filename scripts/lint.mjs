// Checks rules and formatting. Outside CI it skips what has not changed since the last time.
import { execFileSync } from 'node:child_process';

const cached = process.env.CI ? [] : ['--cache', '--cache-location'];
const run = (tool, ...args) =>
  execFileSync(process.execPath, [`node_modules/${tool}`, ...args], { stdio: 'inherit' });
const cacheFile = (name) => (cached.length ? [...cached, `node_modules/.cache/${name}.json`] : []);

try {
  run('eslint/bin/eslint.js', '.', ...cacheFile('eslint'));
  run('prettier/bin/prettier.cjs', '--check', '--log-level=warn', '.', ...cacheFile('prettier'));
} catch {
  process.exitCode = 1;
}
