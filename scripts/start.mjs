// Runs the sandbox bank and the app until Ctrl-C, or until one of them stops.
import { spawn } from 'node:child_process';

const run = (...args) => spawn(process.execPath, args, { stdio: 'inherit' });
const children = [
  run('--watch', 'sandbox/main.ts'),
  run('node_modules/@angular/cli/bin/ng.js', 'serve', '--port', process.env.PORT ?? '4200'),
];
// SIGINT lets the app's server close its compiler; SIGTERM makes that print a page of stack traces.
const stop = (code = 0) => {
  children.forEach((child) => child.kill('SIGINT'));
  process.exitCode = code;
};
children.forEach((child) => child.once('exit', (code) => stop(code ?? 0)));
process.once('SIGINT', () => stop());
process.once('SIGTERM', () => stop());
