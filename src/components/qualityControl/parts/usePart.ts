import { DataStore } from '@/datastore/DataStore';
import { inTurn } from '../inTurn';
import { useQCData } from '../useQCData';
import type { PartParams } from './PartParams';

/** The part that the page edits, with its job. */
export function usePart({ jobUUID, jobStepUUID }: PartParams) {
  return useQCData(() =>
    inTurn(async () => {
      const { qcStore } = DataStore;
      const [job, part] = await Promise.all([qcStore.fetchJob(jobUUID), qcStore.fetchJobStep(jobStepUUID)]);
      return job && part ? { job, part } : undefined;
    }),
  );
}
