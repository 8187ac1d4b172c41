import { appData } from '../appData/appData';
import type { SyncPass } from '../SyncPass';
import { noteResult } from './uploadRows';

const idsOf = (reports: readonly { _id: string }[]) => reports.map(({ _id }) => _id);

/** Refused reports are dropped: nobody on the phone reads them. */
export async function upsyncCalibrations(pass: SyncPass): Promise<void> {
  const { calibrationStore } = pass.stores;
  const reports = await pass.wait(calibrationStore.getAll());
  noteResult(pass, await pass.wait(appData.uploadCalibrations(reports)));
  await calibrationStore.deleteByIds(idsOf(reports));
}

/** The service is asked even when there are none. */
export async function upsyncVerifications(pass: SyncPass): Promise<void> {
  const { verificationStore } = pass.stores;
  const reports = await pass.wait(verificationStore.getAll());
  await pass.wait(appData.uploadVerificationScans(reports));
  if (reports.length > 0) pass.hasUploaded = true;
  await verificationStore.deleteByIds(idsOf(reports));
}
