// `npm run shots -- pelmont Settings`: pictures of the built app at phone size, in `shots/`.
// Without an edition several are taken; without a page the first screens are. Parameters of the page follow as JSON:
// `npm run shots -- quillet PDF '{"resource":"a.pdf","resourceType":"url"}'`.
import { mkdir } from 'node:fs/promises';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { AppPage, Services } from '../e2e/fixture';
import settings from '../services/settings.development.json';
import { buildBrowserApp } from './lib/buildBrowserApp';
import { ensureChromium } from './lib/chromium';
import './lib/forgetPublicUrl';
import { startBrowserApp } from './lib/startBrowserApp';
import { ensureSampleLibraries } from './libraries/sampleLibraries';

const [edition, route, params] = process.argv.slice(2);
const editions = edition ? [edition] : ['quillet', 'colorZephor', 'pelmont', 'mirvo'];

const knownEditions = Object.keys(settings.platformIds);

async function main() {
  if (edition && !knownEditions.includes(edition)) {
    throw new Error(`There is no edition "${edition}". The editions are: ${knownEditions.join(', ')}.`);
  }
  await ensureSampleLibraries();
  const built = await buildBrowserApp();
  if (!built.ok) throw new Error(built.output);

  const { appUrl, servicesUrl, close } = await startBrowserApp();
  const browser = await chromium.launch({ executablePath: ensureChromium(), args: ['--no-sandbox'] });
  await mkdir('shots', { recursive: true });

  async function takePictures(name: string) {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 });
    const app = new AppPage(await context.newPage(), appUrl, new Services(servicesUrl));
    const picture = async (title: string) => {
      await app.page.waitForTimeout(1500);
      const path = join('shots', `${name}-${title}.png`);
      await app.page.screenshot({ path });
      console.log(path);
    };
    await app.searchOnline();
    await app.open({ edition: name });
    await picture('start');
    await app.openMainPage({ edition: name });
    await picture('main');
    if (route) {
      await app.bench('open', route, params === undefined ? undefined : JSON.parse(params));
      await picture(route);
    }
    for (const error of app.errors) console.log(`  ${error}`);
    await context.close();
  }

  try {
    for (const name of editions) await takePictures(name);
  } finally {
    await browser.close();
    await close();
  }
}

main().catch((error) => {
  console.error(error.message);
  process.exit(1);
});
