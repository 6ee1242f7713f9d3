import { exec } from 'node:child_process';

const passes = (command) =>
  new Promise((resolve) => {
    exec(command, { maxBuffer: Infinity }, (error, output, errors) => {
      console.log(`\n$ ${command}\n${output}${errors}`);
      resolve(!error);
    });
  });

/** Runs commands at once, and shows the output of each in one piece. The process fails if one of them does. */
export async function sideBySide(...commands) {
  const passed = await Promise.all(commands.map(passes));
  process.exitCode = passed.every(Boolean) ? 0 : 1;
}
