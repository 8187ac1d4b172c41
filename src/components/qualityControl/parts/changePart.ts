import type { ColorReading } from '@/color/ColorReading';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import type { QCJobStepSettings } from '@/qc/settings/QCJobStepSettings';
import { QCData } from '@/qc/store/QCData';
import type { QCStore } from '@/qc/store/QCStore';
import { inTurn } from '../inTurn';

/**
 * Changes a part as it is stored by then, one change after the other: none writes over what another page, or a
 * download, has changed meanwhile. Answers whether it was stored.
 */
export function changePart(
  jobStepUUID: string,
  write: (part: QCJobStep, qcStore: QCStore) => Promise<unknown>,
): Promise<boolean> {
  return inTurn(async () => {
    const { qcStore } = QCData;
    try {
      const part = await qcStore.fetchJobStep(jobStepUUID);
      return part !== undefined && Boolean(await write(part, qcStore));
    } catch {
      return false;
    }
  });
}

export const changeSettings = (
  jobStepUUID: string,
  change: (settings: QCJobStepSettings) => QCJobStepSettings,
): Promise<boolean> =>
  changePart(jobStepUUID, (part, qcStore) =>
    qcStore.updateJobStepSettings({ jobStep: part.with({ settings: change(part.settings) }) }),
  );

export const changeStandardScans = (
  jobStepUUID: string,
  change: (scans: readonly ColorReading[]) => ColorReading[],
): Promise<boolean> =>
  changePart(jobStepUUID, (part, qcStore) =>
    qcStore.updateJobStepScans({
      jobStep: part.with({ colorStandardScans: change(part.colorStandardScans ?? []) }),
    }),
  );
