import type { QCJobSettings } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../../inTurn';

/** Changes the settings as they are stored by then, so that no change is lost. Answers whether it was stored. */
export function changeJobSettings(
  jobUUID: string,
  change: (settings: QCJobSettings) => QCJobSettings,
): Promise<boolean> {
  return inTurn(async () => {
    const { qcStore } = QCData;
    const job = await qcStore.fetchJob(jobUUID);
    if (!job) return false;
    return qcStore.updateJobSettings({ job: job.with({ settings: change(job.settings) }) });
  });
}
