// Runs all journeys. Those that fail are walked once more: on a busy machine a browser can be late. It names them
// at the end, since a journey that needs it often hides a fault.
import { spawnSync } from 'node:child_process';
import { globSync, mkdirSync, readFileSync, rmSync } from 'node:fs';

const state = 'tmp/journeys.json';
mkdirSync('tmp', { recursive: true });
rmSync(state, { force: true });

const walk = () =>
  spawnSync(
    process.execPath,
    ['--test', `--test-rerun-failures=${state}`, ...globSync('e2e/*.test.ts')],
    { stdio: 'inherit' },
  ).status ?? 1;

/** By their place in the files: what had passed after each walk. */
type Passed = Record<string, { name: string; passed_on_attempt: number }>;

if (walk()) {
  process.exitCode = walk();
  const passed = (JSON.parse(readFileSync(state, 'utf8')) as Passed[]).at(-1) ?? {};
  const late = Object.entries(passed).filter(([, { passed_on_attempt }]) => passed_on_attempt > 0);
  console.log('\nPassed only when walked once more:');
  late.forEach(([place, { name }]) => console.log(`  ${place}  ${name}`));
}
