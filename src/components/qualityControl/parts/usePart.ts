/*
 * Reads a job, one of its parts and the part's name side by side, and gives nothing unless job and
 * part are both found; a missing name doesn't hold them back.
 */
import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../inTurn';
import { useQCData } from '../useQCData';
import type { PartParams } from './PartParams';

/** The part that the page edits, with its job. */
export function usePart({ jobUUID, jobStepUUID }: PartParams) {
  return useQCData(() =>
    inTurn(async () => {
      const { qcStore } = QCData;
      const [job, part, partName] = await Promise.all([
        qcStore.fetchJob(jobUUID),
        qcStore.fetchJobStep(jobStepUUID),
        qcStore.fetchPartName(jobStepUUID),
      ]);
      return job && part ? { job, part, partName } : undefined;
    }),
  );
}
