import { useEffect, useEffectEvent } from 'react';
import type { QCJob } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../../inTurn';
import { useQCData } from '../../useQCData';

/** The parts of a job. Their scans tell the instrument of a job that doesn't name it, and that which limits fit. */
export function useJobParts(job: QCJob | undefined, jobUUID: string, reloadJob: () => Promise<void>) {
  const {
    data: parts,
    setData,
    reload,
  } = useQCData(() => inTurn(() => QCData.qcStore.fetchJobSteps({ jobUUID })));
  const family = job?.instrumentFamily;

  const findFamily = useEffectEvent(async () => {
    if (job && (await QCData.qcStore.selfHealJobInstrumentFamily({ job, steps: parts }))) await reloadJob();
  });
  const dropUnfitLimits = useEffectEvent(async () => {
    // The cloud takes changes of a published job from its owner alone.
    if (job?.isPublished && !job.isOwnedByCurrentUser) return;
    const { qcStore } = QCData;
    const isChanged = await inTurn(async () =>
      qcStore.stripGlossFromNonGlossJob({ family, steps: await qcStore.fetchJobSteps({ jobUUID }) }),
    );
    if (isChanged) await reload();
  });
  const isKnown = job !== undefined && parts !== undefined;
  useEffect(() => {
    if (!isKnown) return;
    void (family ? dropUnfitLimits() : findFamily());
  }, [isKnown, family]);

  return { parts, setParts: setData, reloadParts: reload };
}
