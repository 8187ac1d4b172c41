import { once } from '../../src/color-science/once';
import { openProfile } from './openProfile';

/** The account of a factory: one job of 20 parts, measured a hundred times. */
const openPage = once(async () => {
  const { app, page } = await openProfile();
  await app.openMainPage({ page: 'qc', edition: 'quillet' }, 'factory@example.com');
  await page.evaluate(async () => void (await qc.saveJob(20, 100)));
  return page;
});

const evaluate = (work: () => Promise<void>) => async () => (await openPage()).evaluate(work);

export const benchmarks = [
  {
    name: 'quality control: results of 2000 run steps, judged before',
    run: evaluate(async () => {
      const [job] = await qc.DataStore.qcStore.fetchJobs();
      const outlines = await qc.DataStore.qcStore.fetchRunStepOutlines({ jobUUID: job.uuid });
      await qc.judgeRunSteps(qc.DataStore.qcStore, job, outlines);
    }),
  },
];
