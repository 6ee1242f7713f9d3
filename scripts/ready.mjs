// Installs what is missing. Runs on any Node from 20 on.
import { execSync } from 'node:child_process';
import { statSync } from 'node:fs';

const age = (file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;
if (age('node_modules/.package-lock.json') < age('package-lock.json')) {
  execSync('npm ci --loglevel=error', { stdio: 'inherit' });
}
