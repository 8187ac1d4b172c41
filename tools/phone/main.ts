// Starts a built app on a simulated phone: `node tools/run.mjs tools/phone/main.ts dist/phones android`.
// It ends well once the welcome page stands, and badly with the first error that nobody caught.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { americanEnglish } from '../../src/i18n/texts/en-US';
import { compileForHermes } from './compileForHermes';
import { namePlaces } from './namePlaces';
import { startApp } from './startApp';

const [folder, system] = process.argv.slice(2);
const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
const bundle = join(folder, fileMetadata[system].bundle);

/** A button of the welcome page. The text of the one for signing in is the page's title, too. */
const welcomeText = americanEnglish.user_profile.create_account_quillet_cloud;
const longestStartMs = 60_000;
/** What the welcome page itself sets going may fail too. */
const settlingMs = 500;

function fail(error: unknown): never {
  console.error(`The ${system} app doesn't start on a phone.\n${namePlaces(error, bundle)}`);
  console.error('(Should only the simulated phone lack something, add it in tools/phone.)');
  process.exit(1);
}

/** Rejections that nobody caught. Some find their handler a little later. */
const rejections = new Map<Promise<unknown>, unknown>();

async function main() {
  const compiled = compileForHermes(bundle);
  const screen = startApp(bundle, fail);
  const isWelcome = () => screen.texts().includes(welcomeText);

  const giveUpAt = performance.now() + longestStartMs;
  while (!isWelcome() && performance.now() < giveUpAt) await wait(50);
  await Promise.all([compiled, wait(settlingMs)]);
  for (const error of rejections.values()) fail(error);
  if (!isWelcome()) fail(`No "${welcomeText}" appeared. On the screen: ${JSON.stringify(screen.texts())}`);
  process.exit(0);
}

process.on('uncaughtException', fail);
process.on('unhandledRejection', (error, promise) => rejections.set(promise, error));
process.on('rejectionHandled', (promise) => rejections.delete(promise));
main().catch(fail);
