/*
 * Runs the share handlers of a job from end to end: a job is stored under a test account,
 * exported, and the written files are read back. The expected values follow from the greys that
 * startWithJob stores, and the formats are checked one after another on the same job.
 */
import { startAccount } from '@/account/testing/startAccount';
import { cxfFaults } from '@/export/testing/cxfFaults';

/**
 * The modules are required when this is called, not on import, and the test environment is
 * provided before the others load.
 */
function load() {
  const { provideTestEnvironment } =
    require('@/color/testing/provideTestEnvironment') as typeof import('@/color/testing/provideTestEnvironment');
  provideTestEnvironment();
  return {
    ...(require('@/datastore/DataStore') as typeof import('@/datastore/DataStore')),
    ...(require('@/export/exportFiles') as typeof import('@/export/exportFiles')),
    ...(require('@/platform/files') as typeof import('@/platform/files')),
    ...(require('../store/QCData') as typeof import('../store/QCData')),
    ...(require('../testing/qcSamples') as typeof import('../testing/qcSamples')),
    ...(require('./jobShareActions') as typeof import('./jobShareActions')),
  };
}

/** A job with two parts and two runs, of which the newer one lacks the samples of the second part. */
async function startWithJob() {
  const phone = startAccount({ edition: 'quillet' }, load);
  const { jobShareActions, greyScan, files, EXPORTS_DIRECTORY } = phone;
  // Has to come before jobShareActions, which checks the right to export diagnostics when it
  // builds the handlers.
  await phone.CurrentUser.updateProfile({
    user: { email: 'a@b.c' },
    user_features: [{ id: 'com.quillet.actions.EXPORT_DIAGNOSTICS' }],
  });
  await phone.DataStore.startAndInit('a@b.c');
  const { qcStore } = phone.QCData;
  const job = await qcStore.createNewQCJob();
  if (!job) throw new Error('The job was not stored.');
  const { uuid: jobUUID } = job;
  for (const reflectance of [0.2, 0.4]) {
    const part = await qcStore.createNewQCJobStep({ jobUUID });
    if (part)
      await qcStore.updateJobStepScans({
        jobStep: part.with({ colorStandardScans: [greyScan(reflectance)] }),
      });
  }
  // The first run measures both parts with a grey of 0.2, the second only the first part with 0.1.
  for (const measured of [2, 1]) {
    const run = await qcStore.createNewQCJobRun({ jobUUID });
    const runSteps = await qcStore.fetchJobRunSteps({ jobRunUUID: run?.uuid });
    for (const runStep of runSteps.slice(0, measured)) {
      const scan = greyScan(0.1 * measured);
      await qcStore.updateJobRunStepScans({
        jobRunStep: runStep.with({ colorSampleScans: [scan, scan, scan] }),
      });
    }
  }
  const exported = async (extension: string) => {
    const name = (await files.list(EXPORTS_DIRECTORY)).find((file) => file.endsWith(extension));
    return files.readText(`${EXPORTS_DIRECTORY}/${name}`);
  };
  return { handlers: jobShareActions(job), exported };
}

it('writes each part with the samples of all runs that have measured it', async () => {
  const { handlers, exported } = await startWithJob();
  await handlers.handleShareAsQTX?.();
  // Reflectances are written in percent. The greys are even, so the first value of a line stands
  // for its curve.
  const curves = (await exported('qtx')).matchAll(/^(STD|BAT)_R=([\d.]+)/gm);
  expect([...curves].map(([, kind, percent]) => `${kind} ${Math.round(Number(percent))}`)).toEqual([
    'STD 20',
    'BAT 20',
    'BAT 10',
    'STD 40',
    'BAT 20',
  ]);

  await handlers.handleShareAsCxF?.();
  const cxf = await exported('cxf');
  expect(cxfFaults(cxf)).toEqual([]);
  const differences = cxf.matchAll(/<dE2000[^>]*>([^<]+)/g);
  // In the order of the samples: 0.2 against 0.2 is no difference, then 0.1 against 0.2, and 0.2
  // against 0.4.
  expect([...differences].map(([, value]) => Number(value).toFixed(1))).toEqual(['0.0', '13.2', '15.4']);

  await handlers.handleShareAsJSON?.();
  const { job, jobRuns, jobSteps, jobRunSteps } = JSON.parse(await exported('json'));
  // Two runs of two parts make four run steps, as the one without samples is exported too.
  expect([job.name, jobRuns.length, jobSteps.length, jobRunSteps.length]).toEqual(['Job 1', 2, 2, 4]);
});
