/*
 * Delivers calibrations and verifications, which unlike scans are not marked as synced but deleted
 * from the phone. Both exported functions read their whole store and pass it to deliver, which
 * deletes what the service took by way of noteTaken, and what it refused at the end.
 */
import type { ReportStore } from '../../stores/ReportStore';
import { appData } from '../appData/appData';
import { chunkify, type UploadResult, type UploadSteps } from '../appData/chunkify';
import type { SyncPass } from '../SyncPass';
import { noteResult } from './uploadRows';

/** Refused reports are dropped: nobody on the phone reads them. */
async function deliver<Report extends { _id: string }>(
  pass: SyncPass,
  store: ReportStore<never, Report>,
  reports: readonly Report[],
  upload: (reports: readonly Report[], steps: UploadSteps<Report>) => Promise<UploadResult<Report>>,
): Promise<void> {
  const drop = (done: readonly Report[]) => pass.wait(store.deleteByIds(done.map(({ _id }) => _id)));
  const result = await pass.wait(upload(reports, { ask: (request) => pass.step(request), noteTaken: drop }));
  // Comes before noteResult, which may throw. With 3 failed of which 2 are refused, these 2 are
  // deleted, then noteResult reports 1 missing, which stays in the store for another pass.
  await drop(result.poisonItems);
  noteResult(pass, result);
}

export async function upsyncCalibrations(pass: SyncPass): Promise<void> {
  const { calibrationStore } = pass.stores;
  const reports = await pass.wait(calibrationStore.getAll());
  await deliver(pass, calibrationStore, reports, appData.uploadCalibrations);
}

/** The service is asked even when there are none. */
export async function upsyncVerifications(pass: SyncPass): Promise<void> {
  const { verificationStore } = pass.stores;
  const reports = await pass.wait(verificationStore.getAll());
  if (reports.length === 0) await pass.wait(appData.uploadVerificationScans([]));
  await deliver(pass, verificationStore, reports, (all, steps) =>
    chunkify(all, appData.uploadVerificationScans, all.length, steps),
  );
}
