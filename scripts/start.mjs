// Runs the sandbox bank and the app until Ctrl-C, or until one of them stops. PORT and API_PORT move them,
// so that a second clone can run beside the first.
import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';

const { PORT = '4200', API_PORT = '4301' } = process.env;
const env = { ...process.env, API_PORT };
const run = (stdout, ...args) =>
  spawn(process.execPath, args, { env, stdio: ['inherit', stdout, 'inherit'] });

const bank = run('inherit', '--watch', 'sandbox/main.ts');
const app = run('pipe', 'node_modules/@angular/cli/bin/ng.js', 'serve', '--port', PORT);

// The compiler lists some hundred files each time. What went wrong is worth reading, and that it is done.
const isNoise = (line) =>
  /^\s*$| \| |^\.\.\.and|^(❯|✔|Watch mode|Component HMR|NOTE:|\s*➜)|bundling dep/.test(line);
createInterface({ input: app.stdout }).on('line', (line) => {
  if (line.startsWith('Application bundle generation complete')) {
    console.log(`\nThe app is on http://127.0.0.1:${PORT}, its widgets on /gallery.`);
    console.log('Log in with 0400 000 001, password Sandbox-1, security code 123456.\n');
  } else if (!isNoise(line)) {
    console.log(line);
  }
});

// SIGINT lets the app's server close its compiler; SIGTERM makes that print a page of stack traces.
const stop = (code = 0) => {
  [bank, app].forEach((child) => child.kill('SIGINT'));
  process.exitCode = code;
};
[bank, app].forEach((child) => child.once('exit', (code) => stop(code ?? 0)));
process.once('SIGINT', () => stop());
process.once('SIGTERM', () => stop());
