import { nextFrame } from '@/lib/nextFrame';
import type { QCJob } from '../records/QCJob';
import { QCData } from '../store/QCData';
import { type ExportedPart, JobAsExportables } from './jobAsExportables';

/** The parts of a job with all that was measured of them, the oldest first. */
export async function readJobCurves(job: QCJob): Promise<ExportedPart[]> {
  const { qcStore } = QCData;
  const { uuid: jobUUID } = job;
  const parts = await qcStore.fetchJobSteps({ jobUUID });
  const runs = await qcStore.fetchJobRuns({ jobUUID });
  const items = new Map<string, ExportedPart>();
  // The scans of many runs don't fit into a phone's memory.
  for (const { uuid: jobRunUUID } of runs.reverse()) {
    for (const runStep of await qcStore.fetchJobRunSteps({ jobRunUUID })) {
      await nextFrame();
      for (const item of JobAsExportables(job, parts, [runStep])) {
        const { uuid } = item.standard;
        const known = items.get(uuid);
        // Samples tell in which batch the standard was compared.
        if (known?.samples.length) known.samples.push(...item.samples);
        else items.set(uuid, item);
      }
    }
  }
  return parts.flatMap(({ uuid }) => items.get(uuid) ?? []);
}
