import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];

function find(): string | undefined {
  const onPath = (process.env['PATH'] ?? '')
    .split(delimiter)
    .flatMap((dir) => names.map((name) => join(dir, name)));
  return [process.env['CHROMIUM_PATH'], ...onPath, chromium.executablePath()].find(
    (file) => file && existsSync(file),
  );
}

/** CHROMIUM_PATH, else the PATH, else Playwright's own; installs one when there is none. */
export function chromiumPath(): string {
  const run = (command: string) => execSync(command, { stdio: 'inherit' });
  if (!find()) {
    if (process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
      run('apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium');
    } else {
      run('npx playwright-core install chromium');
    }
  }
  const found = find();
  if (!found) {
    throw new Error('No Chromium: set CHROMIUM_PATH');
  }
  return found;
}

// Run by itself before the journeys: they begin side by side, and only one could install it.
if (import.meta.main) {
  chromiumPath();
}
