import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { runScript } from '../lib/runScript';
import { samplesFolder } from './sampleFiles';
import { samplePackages } from './samplePackages';

const maxProcesses = 4;

/** The program that makes the samples, in one file: when it is the same, so is all that it makes. */
async function bundleMaker(): Promise<string> {
  const { build } = await import('esbuild');
  const { outputFiles } = await build({
    entryPoints: ['tools/libraries/makeSample.ts'],
    bundle: true,
    write: false,
    platform: 'node',
    format: 'esm',
    packages: 'external',
  });
  return outputFiles[0].text;
}

const workPrefix = 'making-';

/** Who breaks the making off leaves its folder behind, named after the process. */
function removeAbandonedWork(): void {
  for (const name of readdirSync(samplesFolder).filter((file) => file.startsWith(workPrefix))) {
    try {
      // Asks whether the process is there.
      process.kill(Number(name.slice(workPrefix.length)), 0);
    } catch {
      rmSync(join(samplesFolder, name), { recursive: true, force: true });
    }
  }
}

/** Makes the sample libraries that are missing, and all of them again when their sources have changed. */
export async function ensureSampleLibraries(): Promise<void> {
  const program = await bundleMaker();
  const version = createHash('sha256').update(program).digest('hex');
  const stampPath = (sample: string) => join(samplesFolder, `${sample}.made`);
  const isMade = (sample: string) =>
    existsSync(stampPath(sample)) && readFileSync(stampPath(sample), 'utf8') === version;

  // The largest come last in the list and take longest, so they start first.
  const missing = ['pictures', ...Object.keys(samplePackages)].filter((sample) => !isMade(sample));
  if (missing.length === 0) return;
  console.log('Making the sample libraries …');

  // Another process may do the same at this moment, so everything is moved into place when it is finished.
  const workFolder = join(samplesFolder, workPrefix + process.pid);
  mkdirSync(workFolder, { recursive: true });
  removeAbandonedWork();
  const script = join(workFolder, 'makeSample.mjs');
  writeFileSync(script, program);
  const makeNext = async (): Promise<void> => {
    const sample = missing.pop();
    if (!sample) return;
    const folder = join(workFolder, sample);
    mkdirSync(folder);
    const { ok, output } = await runScript(script, [sample, folder]);
    if (!ok) throw new Error(`The sample library ${sample} can't be made.\n${output}`);
    // Whoever breaks off from here on leaves a mixture.
    rmSync(stampPath(sample), { force: true });
    for (const name of readdirSync(folder)) {
      const place = join(samplesFolder, name);
      rmSync(place, { recursive: true, force: true });
      renameSync(join(folder, name), place);
    }
    writeFileSync(stampPath(sample), version);
    return makeNext();
  };
  try {
    await Promise.all(Array.from({ length: Math.min(maxProcesses, availableParallelism()) }, makeNext));
  } finally {
    rmSync(workFolder, { recursive: true, force: true });
  }
}
