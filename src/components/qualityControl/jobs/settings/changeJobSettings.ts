import type { QCJobSettings } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';

let latest: Promise<unknown> = Promise.resolve();

/** Changes the settings as they are stored by then, one change after the other, so that none is lost. */
export function changeJobSettings(
  jobUUID: string,
  change: (settings: QCJobSettings) => QCJobSettings,
): Promise<unknown> {
  latest = latest.then(async () => {
    const { qcStore } = QCData;
    const job = await qcStore.fetchJob(jobUUID);
    if (job) await qcStore.updateJobSettings({ job: job.with({ settings: change(job.settings) }) });
  });
  return latest;
}
