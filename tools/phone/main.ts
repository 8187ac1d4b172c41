// Uses a built app on a simulated phone: `node tools/run.mjs tools/phone/main.ts dist/phones android /tmp/phone scan`.
// The phone keeps its data in that folder; `history` in place of `scan` then looks for the scanned colour.
// It ends badly with the first error that nobody caught.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { startServices } from '../../services/startServices';
import { compileForHermes } from './compileForHermes';
import { namePlaces } from './namePlaces';
import { startApp } from './startApp';
import { visits } from './visits';

const [folder, system, phoneFolder, visit] = process.argv.slice(2);
const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
const bundle = join(folder, fileMetadata[system].bundle);

/** What the last page itself sets going may fail too. */
const settlingMs = 500;

function fail(error: unknown): never {
  console.error(`The ${system} app doesn't work on a phone.\n${namePlaces(error, bundle)}`);
  console.error('(Should only the simulated phone lack something, add it in tools/phone.)');
  process.exit(1);
}

/** Rejections that nobody caught. Some find their handler a little later. */
const rejections = new Map<Promise<unknown>, unknown>();

/** Without an address of services the phone is offline. */
function start(servicesUrl?: string) {
  // This edition needs neither an account nor the download of a library.
  const host = { edition: 'colorZephor', servicesUrl };
  return startApp(bundle, { folder: phoneFolder, host }, fail);
}

async function main() {
  if (visit === 'scan') {
    const services = await startServices({ port: 0, dataDir: join(phoneFolder, 'cloud') });
    await Promise.all([compileForHermes(bundle), visits.scan(start(services.url))]);
  } else await visits.history(start());
  await wait(settlingMs);
  for (const error of rejections.values()) fail(error);
  process.exit(0);
}

process.on('uncaughtException', fail);
process.on('unhandledRejection', (error, promise) => rejections.set(promise, error));
process.on('rejectionHandled', (promise) => rejections.delete(promise));
main().catch(fail);
