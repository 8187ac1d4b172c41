// Metro bundles no web workers: every `src/**/*.worker.ts` becomes `public/workers/<name>.js` here.
import { cpSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';
import { type BuildOptions, build, context } from 'esbuild';

const root = resolve(__dirname, '..');
const sqliteFiles = join(root, 'node_modules/@sqlite.org/sqlite-wasm/dist');
const output = join(root, 'public/workers');

const workerSources = () =>
  readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.worker.ts'))
    .map((file) => join(root, 'src', file));

/**
 * Made anew on each call, so a build sees the workers that exist then. `src/a/b.worker.ts` becomes
 * `b.js`: the folder is dropped, so two workers need different names.
 */
const options = (): BuildOptions => ({
  absWorkingDir: root,
  entryPoints: workerSources().map((source) => ({ in: source, out: basename(source, '.worker.ts') })),
  outdir: output,
  bundle: true,
  format: 'esm',
  target: 'es2022',
  minify: true,
  resolveExtensions: ['.web.ts', '.ts', '.tsx', '.mjs', '.js', '.json'],
  define: { 'process.env.NODE_ENV': '"production"' },
  logLevel: 'warning',
});

/**
 * Empties the folder first, so workers whose source is gone don't linger. It has to run before
 * esbuild writes there, or it would delete the new files.
 */
function copySqlite() {
  rmSync(output, { recursive: true, force: true });
  mkdirSync(output, { recursive: true });
  cpSync(join(sqliteFiles, 'sqlite3.wasm'), join(output, 'sqlite3.wasm'));
}

/** Answers the files that the workers are made of. */
export async function buildWorkers(): Promise<string[]> {
  copySqlite();
  const { metafile } = await build({ ...options(), metafile: true });
  // The inputs include all bundled modules, not just the workers themselves, as paths relative to
  // `root`.
  return Object.keys(metafile.inputs);
}

/** Builds, and again whenever a source changes. */
export async function watchWorkers() {
  copySqlite();
  // The list of workers is fixed here: a new worker file needs a new start.
  const watcher = await context(options());
  await watcher.watch();
  return () => watcher.dispose();
}

if (require.main === module) void buildWorkers();
