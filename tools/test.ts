// `npm test`: every check of the project, side by side where one needs nothing of the other.
// `npm test -- unit lint` runs only the named ones, `npm test -- e2e account` the tests with that word in their path.
import { mkdirSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildBrowserApp } from './lib/buildBrowserApp';
import { ensureChromium } from './lib/chromium';
import { exportApp } from './lib/expo';
import './lib/forgetPublicUrl';
import { type CommandResult, runScript } from './lib/runScript';
import { ensureSampleLibraries } from './libraries/sampleLibraries';

interface StepResult extends CommandResult {
  passed: number;
  failed: number;
}

const reports = '.cache/reports';
const asOneCheck = (result: CommandResult): StepResult => ({
  ...result,
  passed: result.ok ? 1 : 0,
  failed: result.ok ? 0 : 1,
});

/** A runner that ends badly without a failed test (a crash, a broken setup) counts as one failure. */
const counted = (result: CommandResult, passed: number, failed: number): StepResult => ({
  ...result,
  passed,
  failed: result.ok ? failed : Math.max(1, failed),
});

const readReport = (file: string) => {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return undefined;
  }
};

async function unit(paths: string[]): Promise<StepResult> {
  const report = `${reports}/unit.json`;
  rmSync(report, { force: true });
  const options = ['--json', `--outputFile=${report}`];
  const result = await runScript('node_modules/jest/bin/jest.js', [...options, ...paths]);
  const counts = readReport(report);
  // The output holds the whole report as well; people need only what comes before it.
  const output = result.output.replace(/^\{"numFailedTestSuites".*$/m, '');
  return counted({ ...result, output }, counts?.numPassedTests ?? 0, counts?.numFailedTests ?? 0);
}

async function browser(paths: string[]): Promise<StepResult> {
  const built = await buildBrowserApp();
  if (!built.ok) return asOneCheck(built);
  const report = `${reports}/browser.json`;
  rmSync(report, { force: true });
  const options = ['--config', 'e2e'];
  const result = await runScript('node_modules/@playwright/test/cli.js', ['test', ...options, ...paths], {
    CHROMIUM_PATH: ensureChromium(),
    PLAYWRIGHT_JSON_OUTPUT_FILE: report,
  });
  const counts = readReport(report)?.stats;
  return counted(result, (counts?.expected ?? 0) + (counts?.flaky ?? 0), counts?.unexpected ?? 0);
}

/** Uses a built app on a phone of its own, which keeps its data from visit to visit. */
async function useOnPhone(folder: string, system: string, visits: string[]): Promise<CommandResult> {
  const phone = mkdtempSync(join(tmpdir(), 'companion-phone-'));
  let result: CommandResult = { ok: true, output: '' };
  for (const visit of visits) {
    if (!result.ok) break;
    result = await runScript('tools/run.mjs', ['tools/phone/main.ts', folder, system, phone, visit]);
  }
  rmSync(phone, { recursive: true, force: true });
  return result;
}

/** Each app is also used, so that code which only works in a browser is found without a phone. */
async function bundles(): Promise<StepResult> {
  const systems = ['android', 'ios'];
  const folder = 'dist/phones';
  const built = await exportApp(systems, folder, {}, ['--no-bytecode', '--no-minify', '--source-maps']);
  if (!built.ok) return asOneCheck(built);
  const phones = systems.flatMap((system) => [
    useOnPhone(folder, system, ['scan', 'history']),
    useOnPhone(folder, system, ['pages']),
  ]);
  const used = await Promise.all(phones);
  return asOneCheck({
    ok: used.every(({ ok }) => ok),
    output: used.map(({ output }) => output).join('\n'),
  });
}

const steps: Record<string, { title: string; run: (paths: string[]) => Promise<StepResult> }> = {
  types: {
    title: 'Types',
    run: async () => asOneCheck(await runScript('node_modules/typescript/bin/tsc', ['--noEmit'])),
  },
  lint: {
    title: 'Lint and format',
    run: async () =>
      asOneCheck(await runScript('node_modules/@biomejs/biome/bin/biome', ['ci', '--colors=off', '.'])),
  },
  unit: { title: 'Unit and component tests', run: unit },
  bundles: { title: 'Bundles for android and ios', run: bundles },
  e2e: { title: 'Browser tests', run: browser },
};

async function main() {
  const words = process.argv.slice(2);
  const chosen = Object.keys(steps).filter((name) => words.includes(name));
  const paths = words.filter((word) => !chosen.includes(word));
  const names = words.length > 0 ? chosen : Object.keys(steps);
  const hasTests = names.includes('unit') || names.includes('e2e');
  if (paths.length > 0 && !hasTests) {
    console.error(`There is no step "${paths[0]}". The steps are: ${Object.keys(steps).join(', ')}.`);
    process.exit(1);
  }
  mkdirSync(reports, { recursive: true });
  if (hasTests || names.includes('bundles')) await ensureSampleLibraries();

  const start = Date.now();
  const results = await Promise.all(
    names.map(async (name) => {
      const { title, run } = steps[name];
      const result = await run(paths).catch((error) => asOneCheck({ ok: false, output: String(error) }));
      const seconds = ((Date.now() - start) / 1000).toFixed(0);
      console.log(`${result.ok ? '✓' : '✗'} ${title} (after ${seconds} s)`);
      if (!result.ok || chosen.length > 0) console.log(result.output.trimEnd());
      return { title, ...result };
    }),
  );

  console.log('\nSummary');
  for (const { title, ok, passed, failed } of results) {
    console.log(`  ${ok ? '✓' : '✗'} ${title}: ${failed > 0 ? `${failed} failed, ` : ''}${passed} passed`);
  }
  const total = (key: 'passed' | 'failed') => results.reduce((sum, result) => sum + result[key], 0);
  console.log(`\n${total('passed')} passed, ${total('failed')} failed`);
  process.exit(results.every((result) => result.ok) ? 0 : 1);
}

void main();
