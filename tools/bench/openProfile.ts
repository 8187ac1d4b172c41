import { mkdtemp } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { AppPage, Services } from '../../e2e/fixture';
import { once } from '../../src/color-science/once';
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

/** A browser with a profile on the disk, as people have it: without one, storage is several times slower. */
export async function openProfile() {
  const { services, appUrl, dataDir } = await start();
  const context = await chromium.launchPersistentContext(await mkdtemp(join(tmpdir(), 'profile-')), {
    executablePath: ensureChromium(),
    // Whoever watches a page's requests is told the line that made each. Browsers that don't know their lines yet then
    // read all code of the app once more, which takes longer than anything else at the start.
    args: ['--no-sandbox', '--js-flags=--no-enable-lazy-source-positions'],
    viewport: { width: 390, height: 844 },
    locale: 'en-US',
  });
  const page = context.pages()[0];
  return { page, services, dataDir, app: new AppPage(page, appUrl, services) };
}
