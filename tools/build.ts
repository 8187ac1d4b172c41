// `npm run build`: the browser app as people get it, without the bench.
import { renameSync, rmSync } from 'node:fs';
import { buildWorkers } from './buildWorkers';
import { exportApp } from './lib/expo';
import { writeLicenses } from './writeLicenses';

const folder = 'dist/browser';
/** The services may serve the former app meanwhile, which stays where this one fails. */
const newFolder = 'dist/browser.new';

async function main() {
  const workerSources = await buildWorkers();
  const { ok, output } = await exportApp(['web'], newFolder, {}, ['--source-maps']);
  if (!ok) {
    console.error(output);
    process.exit(1);
  }
  writeLicenses(newFolder, workerSources);
  rmSync(folder, { recursive: true, force: true });
  renameSync(newFolder, folder);
  console.log(`The app is in ${folder}.`);
}

void main();
