/*
 * Reads the part outlines of all given jobs in one query, then goes through the jobs one after
 * another to find the colours of their parts, and answers with a map by job uuid.
 */
import { DataStore } from '@/datastore/DataStore';
import type { QCJob } from '@/qc/records/QCJob';
import type { MiniMapPart } from '../kit/QCJobMiniMap';

/** The parts of each job with the colours of their standards, without reading a scan. */
export async function readMiniMaps(jobs: readonly QCJob[]): Promise<Map<string, MiniMapPart[]>> {
  const { qcStore } = DataStore;
  const outlines = await qcStore.fetchPartOutlines({ jobUUIDs: jobs.map(({ uuid }) => uuid) });
  const miniMaps = new Map<string, MiniMapPart[]>();
  for (const job of jobs) {
    const parts = outlines.filter(({ jobUUID }) => jobUUID === job.uuid);
    const hexes = await qcStore.fetchStandardHexes(parts, job);
    // A job without parts gets an empty list, so each given job has an entry. A part whose colour
    // wasn't found has an undefined hex.
    miniMaps.set(
      job.uuid,
      parts.map(({ uuid, name, hasColorStandardDefinition }) => ({
        uuid,
        name,
        hasColorStandardDefinition,
        hex: hexes.get(uuid),
      })),
    );
  }
  return miniMaps;
}
