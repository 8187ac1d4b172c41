// `npm run build`: the browser app as people get it, without the bench.
import { buildWorkers } from './buildWorkers';
import { exportApp } from './lib/expo';

const folder = 'dist/browser';

async function main() {
  await buildWorkers();
  const { ok, output } = await exportApp(['web'], folder);
  console.log(ok ? `The app is in ${folder}.` : output);
  process.exit(ok ? 0 : 1);
}

void main();
