// `npm run bench`: everything that must be fast. `npm run bench -- search` runs what has that word in its name.
// `npm run bench -- --fill` gives the services of `npm start` an account with the data of three years.
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readSettings } from '../services/settings';
import { startServices } from '../services/startServices';
import { fillAccount } from './bench/account/fillAccount';
import './lib/forgetPublicUrl';

/** What takes more to prepare than to do measures its own time. */
type Measure =
  | { run(): void | Promise<void> }
  | { ms(): Promise<number> }
  | { megabytes(): Promise<number> }
  | { requests(): Promise<number> };
type Benchmark = { name: string } & Measure;

const mostRounds = 20;
const mostMs = 10_000;
const wanted = process.argv[2] ?? '';

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** The first run also prepares what the others need, so it isn't counted. */
async function medianMs(run: () => void | Promise<void>): Promise<number> {
  await run();
  const times: number[] = [];
  const end = performance.now() + mostMs;
  do {
    const start = performance.now();
    await run();
    times.push(performance.now() - start);
  } while (times.length < mostRounds && performance.now() < end);
  return median(times);
}

/** Benchmarks leave their data where temporary files go. It is removed at the end, also after an error. */
function makeTemporaryFolder() {
  const folder = mkdtempSync(join(tmpdir(), 'companion-bench-'));
  process.env.TMPDIR = folder;
  process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
}

async function measure(benchmark: Measure): Promise<[value: number, unit: string]> {
  if ('run' in benchmark) return [await medianMs(benchmark.run), 'ms'];
  if ('requests' in benchmark) return [await benchmark.requests(), 'requests'];
  return 'ms' in benchmark ? [await benchmark.ms(), 'ms'] : [await benchmark.megabytes(), 'MB'];
}

async function fill(email = 'veteran@example.com') {
  const { dataDir, seedPassword } = readSettings();
  // Also makes the data folder when there is none yet.
  const services = await startServices({ port: 0 });
  await fillAccount(dataDir, email);
  await services.close();
  console.log(`Sign in as ${email} with the password ${seedPassword}.`);
}

async function main() {
  if (wanted === '--fill') return fill(process.argv[3]);
  makeTemporaryFolder();
  for (const file of readdirSync('tools/bench').filter((name) => name.endsWith('.bench.ts'))) {
    const { benchmarks } = (await import(`./bench/${file}`)) as { benchmarks: Benchmark[] };
    for (const benchmark of benchmarks.filter(({ name }) => name.includes(wanted))) {
      const [value, unit] = await measure(benchmark);
      console.log(`${value.toFixed(1).padStart(10)} ${unit}  ${benchmark.name}`);
    }
  }
}

void main().then(() => process.exit());
