import { useEffect, useEffectEvent, useRef } from 'react';
import { familySupportsGloss } from '@/qc/instruments/InstrumentFamily';
import type { QCJob } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../../inTurn';
import { useQCData } from '../../useQCData';

/** The parts of a draft. Their scans tell the instrument of a job that doesn't name it, and that which limits fit. */
export function useJobParts(job: QCJob | undefined, jobUUID: string, reloadJob: () => Promise<void>) {
  const {
    data: parts,
    setData,
    reload,
  } = useQCData(() => inTurn(() => QCData.qcStore.fetchJobSteps({ jobUUID })));
  const hasRepaired = useRef(false);

  const repair = useEffectEvent(async () => {
    if (!job || !parts || hasRepaired.current) return;
    hasRepaired.current = true;
    const { qcStore } = QCData;
    const found = await qcStore.selfHealJobInstrumentFamily({ job, steps: parts });
    if (found) await reloadJob();
    const family = job.instrumentFamily ?? found;
    if (
      family &&
      !familySupportsGloss(family) &&
      (await qcStore.stripGlossFromNonGlossJob({ family, steps: parts }))
    )
      await reload();
  });
  const canRepair = job !== undefined && parts !== undefined;
  useEffect(() => {
    if (canRepair) void repair();
  }, [canRepair]);

  return { parts, setParts: setData, reloadParts: reload };
}
