// `npm run bench`: everything that must be fast. `npm run bench -- search` runs what has that word in its name.
import { readdirSync } from 'node:fs';

interface Benchmark {
  name: string;
  run(): void | Promise<void>;
}

const rounds = 20;
const wanted = process.argv[2] ?? '';

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

async function main() {
  for (const file of readdirSync('tools/bench').filter((name) => name.endsWith('.bench.ts'))) {
    const { benchmarks } = (await import(`./bench/${file}`)) as { benchmarks: Benchmark[] };
    for (const { name, run } of benchmarks.filter((benchmark) => benchmark.name.includes(wanted))) {
      const times: number[] = [];
      for (let round = 0; round < rounds; round++) {
        const start = performance.now();
        await run();
        times.push(performance.now() - start);
      }
      console.log(`${median(times).toFixed(1).padStart(10)} ms  ${name}`);
    }
  }
}

void main().then(() => process.exit());
