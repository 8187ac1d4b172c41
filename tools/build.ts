// `npm run build`: the browser app as people get it, without the bench.
import { buildWorkers } from './buildWorkers';
import { exportApp } from './lib/expo';
import { writeLicenses } from './writeLicenses';

const folder = 'dist/browser';

async function main() {
  const workerSources = await buildWorkers();
  const { ok, output } = await exportApp(['web'], folder, {}, ['--source-maps']);
  if (ok) writeLicenses(folder, workerSources);
  console.log(ok ? `The app is in ${folder}.` : output);
  process.exit(ok ? 0 : 1);
}

void main();
