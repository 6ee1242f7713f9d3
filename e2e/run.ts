// Runs all journeys. Those that fail are walked once more: on a busy machine a browser can be late. It names them
// at the end, since a journey that needs it often hides a fault.
import { globSync, mkdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { run } from 'node:test';
import { spec } from 'node:test/reporters';

const state = 'tmp/journeys.json';
mkdirSync('tmp', { recursive: true });
rmSync(state, { force: true });

/** The longest first, so that none is left to run alone at the end. */
const files = globSync('e2e/*.test.ts').sort((a, b) => statSync(b).size - statSync(a).size);

async function walk(): Promise<boolean> {
  let success = false;
  const events = run({ files, concurrency: true, rerunFailuresFilePath: state });
  events.on('test:summary', (summary) => (success = summary.success));
  for await (const text of events.compose(new spec())) {
    process.stdout.write(text as string);
  }
  return success;
}

/** By their place in the files: what had passed after each walk. */
type Passed = Record<string, { name: string; passed_on_attempt: number }>;

if (!(await walk())) {
  process.exitCode = (await walk()) ? 0 : 1;
  const passed = (JSON.parse(readFileSync(state, 'utf8')) as Passed[]).at(-1) ?? {};
  const late = Object.entries(passed).filter(([, { passed_on_attempt }]) => passed_on_attempt > 0);
  console.log('\nPassed only when walked once more:');
  late.forEach(([place, { name }]) => console.log(`  ${place}  ${name}`));
}
