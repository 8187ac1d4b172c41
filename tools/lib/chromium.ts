/*
 * Finds a Chromium to run and answers its path, installing one if need be. It blocks until that is
 * done, and a failed installation throws.
 */
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/**
 * The order of folders on PATH counts before the order of names.
 */
const onPath = () =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((file) => existsSync(file));

/** The browser for tests and screenshots: from CHROMIUM_PATH, else on PATH, else installed now. */
export function ensureChromium(): string {
  const found = process.env.CHROMIUM_PATH ?? onPath();
  if (found) return found;

  console.log('Installing Chromium …');
  // Only root may use apt, and Windows has no `getuid`, hence the `?.`.
  const isDebianRoot = existsSync('/etc/debian_version') && process.getuid?.() === 0;
  if (isDebianRoot) {
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    execFileSync('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: ['ignore', 'ignore', 'inherit'] });
    // Where apt brought no browser under a known name, Playwright's own is installed below.
    const installed = onPath();
    if (installed) return installed;
  }
  execFileSync(process.execPath, ['node_modules/@playwright/test/cli.js', 'install', 'chromium'], {
    stdio: 'inherit',
  });
  return chromium.executablePath();
}
