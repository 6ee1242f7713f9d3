// Checks and builds side by side: each has its output in one piece. The journeys need the whole machine, and follow.
import { exec } from 'node:child_process';

const passes = (command) =>
  new Promise((resolve) => {
    exec(command, { maxBuffer: Infinity }, (error, output, errors) => {
      console.log(`\n$ ${command}\n${output}${errors}`);
      resolve(!error);
    });
  });

const passed = await Promise.all([
  passes('npm run lint'),
  passes('npm run unit'),
  passes('ng build'),
  passes('node e2e/chromium.ts && npm run build:journeys'),
]);
process.exitCode = passed.every(Boolean) ? 0 : 1;
