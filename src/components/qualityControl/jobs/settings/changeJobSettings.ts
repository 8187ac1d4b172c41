import { DataStore } from '@/datastore/DataStore';
import type { QCJobSettings } from '@/qc/records/QCJob';

let latest: Promise<unknown> = Promise.resolve();

/** Changes the settings as they are stored by then, one change after the other, so that none is lost. */
export function changeJobSettings(
  jobUUID: string,
  change: (settings: QCJobSettings) => QCJobSettings,
): Promise<unknown> {
  latest = latest.then(async () => {
    const { qcStore } = DataStore;
    const job = await qcStore.fetchJob(jobUUID);
    if (job) await qcStore.updateJobSettings({ job: job.with({ settings: change(job.settings) }) });
  });
  return latest;
}
