/*
 * Measures quality control with two accounts: a finished job of 20 parts with 100 runs, and an
 * open run of 50 parts that takes new scans. Store benchmarks evaluate their work in the page,
 * those of views click and wait through `msUntil`, and those after a scan or an undo count the
 * page's own working time through `workMs`. The pages are shared, so several benchmarks first go
 * to another tab or afterwards restore what they changed.
 */
import type { Locator } from '@playwright/test';
import { once } from '../../src/lib/once';
import { openProfile } from './openProfile';
import { workMs } from './pauses';

/** The account of a factory: one job of 20 parts, measured a hundred times. */
const openPage = once(async () => {
  const { app, page, services } = await openProfile();
  await app.openMainPage({ page: 'qc', edition: 'quillet' }, 'factory@example.com');
  // Or its upload goes on for minutes beside what is measured.
  await page.route(`${services.url}/**`, (route) => route.abort());
  const jobUUID = await page.evaluate(async () => (await qc.saveJob(20, 100)).uuid);
  return { app, page, jobUUID };
});

/**
 * The work is sent to the page as source, so it can use the global `qc` but nothing from this
 * module.
 */
const evaluate = (work: () => Promise<void>) => async () => (await openPage()).page.evaluate(work);

/**
 * Takes the first job only, which is enough as the account is given a single one. Its 20 parts and
 * 100 runs make the 2000 run steps.
 */
const judgeAll = evaluate(async () => {
  const [job] = await qc.QCData.qcStore.fetchJobs();
  const outlines = await qc.QCData.qcStore.fetchRunStepOutlines({ jobUUID: job.uuid });
  await qc.judgeRunSteps(qc.QCData.qcStore, job, outlines);
});

const openJudgedJob = once(async () => {
  const { app, page, jobUUID } = await openPage();
  // All steps are judged before the page opens, to keep the first judging out of the times of the
  // views.
  await judgeAll();
  await app.bench('open', 'PublishedJobDetail', { jobUUID });
  return page;
});

/** An open run of 50 parts, of which the first lacks two scans and the others none. */
const openRun = once(async () => {
  const { app, page, services } = await openProfile();
  await app.openMainPage({ page: 'qc', edition: 'quillet' }, 'measuring@example.com');
  // The simulated instrument has to be connected before the scan below, and the services are cut
  // off only after that.
  await app.connect('Brantix 3', 'sim-17.0');
  await page.route(`${services.url}/**`, (route) => route.abort());
  const jobUUID = await page.evaluate(async () => (await qc.saveJob(50, 0)).uuid);
  await app.bench('open', 'PublishedJobDetail', { jobUUID });
  await page.getByText('Add Job Run', { exact: true }).filter({ visible: true }).click();
  await page.getByRole('button', { name: 'Scan Sample' }).click();
  // The Undo button shows that the scan has arrived. Without this wait the steps read next might
  // still lack it.
  await page.getByRole('button', { name: 'Undo' }).waitFor();
  await page.evaluate(async (jobUUID) => {
    const { qcStore } = qc.QCData;
    const [measured, ...others] = await qcStore.fetchJobRunSteps({ jobUUID });
    // The one real scan goes three times into each other part. The first part keeps its single
    // scan, so it still has room for those that the benchmarks add.
    const [scan] = measured.colorSampleScans;
    for (const other of others)
      await qcStore.updateJobRunStepScans({
        jobRunStep: other.with({ colorSampleScans: [scan, scan, scan] }),
      });
  }, jobUUID);
  // The last part bears a verdict once the page has taken in the changes. The pause after it lets
  // remaining work end, which would otherwise count in the first measurement.
  await page.getByRole('button', { name: /^Part 50, (Pass|Warn|Fail)/ }).waitFor();
  await page.waitForTimeout(3000);
  return { app, page };
});

/**
 * Gives the time from the click until the awaited element is visible. The clock starts only when
 * the button is there. The awaited element must not be visible beforehand, or the result is little
 * more than the click itself.
 */
async function msUntil(awaited: Locator, pressed: Locator): Promise<number> {
  await pressed.waitFor();
  const start = performance.now();
  await pressed.click();
  await awaited.waitFor();
  return performance.now() - start;
}

export const benchmarks = [
  { name: 'quality control: results of 2000 run steps, judged before', run: judgeAll },
  {
    name: 'quality control: opening the summary of 20 parts',
    async ms() {
      const page = await openJudgedJob();
      await page.getByRole('tab', { name: 'History' }).click();
      // Each of the 20 parts has this text, so index 19 is the last of them and its arrival means
      // that the summary is complete.
      const lastFigure = page.getByText('Average across runs').nth(19);
      // A hidden tab keeps its content for a moment.
      await lastFigure.waitFor({ state: 'detached' });
      return msUntil(lastFigure, page.getByRole('tab', { name: 'Summary' }));
    },
  },
  {
    name: 'quality control: summary of 50 runs in place of 10',
    async ms() {
      const page = await openJudgedJob();
      const failedRuns = page.getByText('30', { exact: true }).filter({ visible: true });
      const ms = await msUntil(failedRuns, page.getByRole('button', { name: 'last 50' }));
      // Goes back to 10 after the time is taken, so that the next run changes the number of runs
      // again.
      await page.getByRole('button', { name: 'last 10' }).click();
      return ms;
    },
  },
  {
    name: 'quality control: opening the trends of a part, with its drift map',
    async ms() {
      const page = await openJudgedJob();
      return msUntil(page.getByRole('slider'), page.getByRole('tab', { name: 'Trends' }));
    },
  },
  {
    name: 'quality control: trends of another part, with its drift map',
    async ms() {
      const page = await openJudgedJob();
      await page.getByRole('tab', { name: 'Trends' }).click();
      const part = page.locator('[aria-pressed]').filter({ hasText: /^Part 2$/ });
      return msUntil(page.getByRole('slider'), part);
    },
  },
  {
    name: 'quality control: trends and drift map over 100 runs in place of 10',
    async ms() {
      const page = await openJudgedJob();
      await page.getByRole('tab', { name: 'Trends' }).click();
      // A slider is there already for the shorter range, so the wait is for one whose maximum is
      // 100.
      return msUntil(
        page.locator('[role="slider"][aria-valuemax="100"]'),
        page.getByRole('button', { name: 'max (100)' }).filter({ visible: true }),
      );
    },
  },
  {
    name: 'quality control: opening one of 100 runs, scan by scan',
    async ms() {
      const page = await openJudgedJob();
      await page.getByRole('tab', { name: 'History' }).click();
      const ms = await msUntil(
        page.getByText('Scan 3').first(),
        page.getByRole('button', { name: 'Run 100' }),
      );
      // Leaves the run again outside the measured time, since the next benchmark or repetition
      // looks for the tabs of the job.
      await page.evaluate(() => window.bench?.back());
      return ms;
    },
  },
  {
    name: 'quality control: work of the page after a scan into a run of 50 parts',
    async ms() {
      const { app, page } = await openRun();
      // The window of four seconds isn't the result: `workMs` counts only the time in which the
      // page was busy within it.
      return workMs(page, () => app.bench('press'), 4000);
    },
  },
  {
    name: 'quality control: work of the page after an undo in a run of 50 parts',
    async ms() {
      const { page } = await openRun();
      // Needs a scan that can be undone; the benchmark before this one adds one to the same open
      // run.
      return workMs(page, () => page.getByRole('button', { name: 'Undo' }).click(), 3000);
    },
  },
  {
    name: 'quality control: reading a run of 20 parts for its CSV',
    run: evaluate(async () => {
      const { qcStore } = qc.QCData;
      const [job] = await qcStore.fetchJobs();
      const { uuid: jobUUID } = job;
      const parts = await qcStore.fetchJobSteps({ jobUUID });
      const [run] = await qcStore.fetchJobRuns({ jobUUID });
      // Narrowed to one run, so there is one step for each part and the table must have 20 rows.
      const runSteps = await qcStore.fetchJobRunSteps({ jobRunUUID: run.uuid });
      const { rows } = qc.buildJobCsv(qc.collectJobCsvInput(job, parts, [run], runSteps));
      if (rows.length !== 20) throw new Error('The table is not complete');
    }),
  },
];
