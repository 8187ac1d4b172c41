import { difference2000 } from '@/export/spectral/difference2000';
import type { ComparedCurve, Exportable, ExportableItem } from '@/export/spectral/exportables';
import { JobAsExportables } from '@/export/spectral/jobAsExportables';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { nextFrame } from '@/platform/nextFrame';
import { QCData } from '../store/QCData';

function withoutScan(sample: Exportable, standard: Exportable, batch: string): ComparedCurve {
  const { selectedColor, ...curve } = sample;
  return { ...curve, dE2000: difference2000(sample, standard, batch) };
}

/** The parts of a job with all that was measured of them, the oldest first. */
export async function readJobCurves(jobUUID: string): Promise<ExportableItem[]> {
  const { qcStore } = QCData;
  const batch = reduxTargetBatch();
  const parts = await qcStore.fetchJobSteps({ jobUUID });
  const runs = await qcStore.fetchJobRuns({ jobUUID });
  const items = new Map<string, { standard: Exportable; samples: ComparedCurve[] }>();
  // The scans of many runs don't fit into a phone's memory.
  for (const { uuid: jobRunUUID } of runs.reverse()) {
    for (const runStep of await qcStore.fetchJobRunSteps({ jobRunUUID })) {
      await nextFrame();
      for (const { standard, samples } of JobAsExportables(parts, [runStep], batch)) {
        if (!standard) continue;
        const item = items.get(standard.uuid) ?? { standard, samples: [] };
        items.set(standard.uuid, item);
        item.samples.push(
          ...samples.flatMap((sample) => (sample ? withoutScan(sample, standard, batch) : [])),
        );
      }
    }
  }
  return parts.flatMap(({ uuid }) => items.get(uuid) ?? []);
}
