import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The shell comes first: it leaves out what only people need, and takes a third less of the processor. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
];

function find(): string | undefined {
  const onPath = names.flatMap((name) =>
    (process.env['PATH'] ?? '').split(delimiter).map((dir) => join(dir, name)),
  );
  return [process.env['CHROMIUM_PATH'], ...onPath].find((file) => file && existsSync(file));
}

/** CHROMIUM_PATH, else the PATH; installs one when there is none. Nothing stands for Playwright's own. */
export function chromiumPath(): string | undefined {
  const run = (command: string) => execSync(command, { stdio: 'inherit' });
  if (!find()) {
    const isRoot = process.getuid?.() === 0;
    try {
      if (isRoot && existsSync('/etc/debian_version')) {
        run('apt-get update -qq');
        run('DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium-headless-shell');
      }
    } catch {
      // Not every relative of Debian's has it.
    }
    if (!find()) {
      run(`npx playwright-core install --only-shell ${isRoot ? '--with-deps ' : ''}chromium`);
    }
  }
  return find();
}

// Run by itself before the journeys: they begin side by side, and only one could install it.
if (import.meta.main) {
  chromiumPath();
}
