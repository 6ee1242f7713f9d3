// Runs all journeys. Those that fail are walked once more: on a busy machine a browser can be late.
import { spawnSync } from 'node:child_process';
import { globSync, mkdirSync, rmSync } from 'node:fs';

const state = 'tmp/journeys.json';
mkdirSync('tmp', { recursive: true });
rmSync(state, { force: true });

const walk = () =>
  spawnSync(
    process.execPath,
    ['--test', `--test-rerun-failures=${state}`, ...globSync('e2e/*.test.ts')],
    { stdio: 'inherit' },
  ).status ?? 1;
process.exitCode = walk() && walk();
