import type { PartOutline, RunStepOutline } from '@/qc/records/outlines';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../../inTurn';
import type { MiniMapPart } from '../../kit/QCJobMiniMap';
import { useQCData } from '../../useQCData';

export interface PublishedJobData {
  /** Newest first. */
  jobRuns: readonly QCJobRun[];
  jobRunSteps: readonly RunStepOutline[];
  /** Those with a colour standard. */
  jobSteps: readonly (PartOutline & MiniMapPart)[];
}

/** All that has been measured of a job, without its scans: those of many runs don't fit into a phone's memory. */
export function usePublishedJob(jobUUID: string) {
  async function read(): Promise<PublishedJobData | undefined> {
    const { qcStore } = QCData;
    const [job, jobRunSteps, outlines] = await Promise.all([
      qcStore.fetchJob(jobUUID),
      qcStore.fetchRunStepOutlines({ jobUUID }),
      qcStore.fetchPartOutlines({ jobUUIDs: [jobUUID] }),
    ]);
    if (!job) return undefined;
    const jobRuns = await qcStore.fetchJobRuns({ jobUUID, jobRunSteps });
    const parts = outlines.filter((part) => part.hasColorStandardDefinition);
    const hexes = await qcStore.fetchStandardHexes(parts, job);
    return { jobRuns, jobRunSteps, jobSteps: parts.map((part) => ({ ...part, hex: hexes.get(part.uuid) })) };
  }
  return useQCData(() => inTurn(read));
}
