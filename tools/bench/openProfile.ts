import { mkdtemp } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from '@playwright/test';
import { AppPage, Services } from '../../e2e/fixture';
import { once } from '../../src/lib/once';
import { buildBrowserApp } from '../lib/buildBrowserApp';
import { ensureChromium } from '../lib/chromium';
import { startBrowserApp } from '../lib/startBrowserApp';
import { ensureSampleLibraries } from '../libraries/sampleLibraries';

const start = once(async () => {
  await ensureSampleLibraries();
  const { ok, output } = await buildBrowserApp();
  if (!ok) throw new Error(output);
  const { appUrl, servicesUrl, dataDir } = await startBrowserApp();
  return { services: new Services(servicesUrl), appUrl, dataDir };
});

export const phoneSize = { width: 390, height: 844 };

export const makeProfile = () => mkdtemp(join(tmpdir(), 'profile-'));

export const browserOptions = [
  '--no-sandbox',
  // Whoever watches a page's requests is told the line that made each. Browsers that don't know their lines yet then
  // read all code of the app once more, which takes longer than anything else at the start.
  '--js-flags=--no-enable-lazy-source-positions',
];

export async function userOf(page: Page) {
  const { services, appUrl, dataDir } = await start();
  return { page, services, dataDir, app: new AppPage(page, appUrl, services) };
}

/** A browser with a profile on the disk, as people have it: without one, storage is several times slower. */
export async function openProfile() {
  const context = await chromium.launchPersistentContext(await makeProfile(), {
    executablePath: ensureChromium(),
    args: browserOptions,
    viewport: phoneSize,
    locale: 'en-US',
  });
  return userOf(context.pages()[0]);
}
