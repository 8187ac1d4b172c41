/*
 * Pairs the standard of each part with the averaged samples measured against it, as curves that
 * the spectral exporters can write. The run steps are grouped by part, and each is read in the
 * batch that judging used, so curves and differences belong to the same mode. A part appears only
 * if it has a run step and a standard with a curve.
 */
import { getScan } from '@/color/items/getScan';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import {
  type ComparedCurve,
  type ExportedCurve,
  productColorToExportable,
  spectralReadingToExportable,
} from '@/export/spectral/exportables';
import { readExportedPair } from '@/export/spectral/readExportedPair';
import { readRunStep } from '../judging/readRunStep';
import { partNames } from '../records/partNames';
import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import type { QCJobStep } from '../records/QCJobStep';

export interface ExportedPart {
  standard: ExportedCurve;
  samples: ComparedCurve[];
}

function standardOf(part: QCJobStep, partName: string, batch: string): ExportedCurve | undefined {
  const { uuid, standard, standardWrapper } = part;
  // Without a standard the whole part is left out, including its samples.
  if (isCorvaneProduct(standardWrapper)) return undefined;
  if (part.isDefinedUsingProduct)
    return productColorToExportable(standard, standardWrapper?.product?.name?.() || partName, uuid, batch);
  const scan = getScan(standard);
  const curve = scan && spectralReadingToExportable(scan, uuid, batch);
  return curve && { ...curve, name: partName };
}

/** Each part with what its complete runs have measured, in the mode in which they were judged. */
export function JobAsExportables(
  job: QCJob,
  parts: readonly QCJobStep[],
  runSteps: readonly QCJobRunStep[],
): ExportedPart[] {
  const names = partNames(parts);
  return parts.flatMap((part, index) => {
    const measured = runSteps.filter(({ jobStepUUID }) => jobStepUUID === part.uuid);
    if (measured.length === 0) return [];
    const batchOf = (runStep: QCJobRunStep) => readRunStep(runStep, job).batch ?? '';
    // The first run step decides the batch of the standard, so callers that join several results
    // have to care which one they keep.
    const standard = standardOf(part, names[index], batchOf(measured[0]));
    const samples = measured.flatMap((runStep) => {
      const { uuid, hasAllScans, sampleWrapper } = runStep;
      const batch = batchOf(runStep);
      // A step that lacks scans gives no sample, but it still counts as measured, so its part can
      // be exported with an empty list.
      const scan = hasAllScans ? getScan(sampleWrapper?.selectedColor()) : undefined;
      const curve = scan && spectralReadingToExportable(scan, uuid, batch);
      if (!curve) return [];
      const { dE2000 } = readExportedPair(sampleWrapper, part.standardWrapper, batch);
      return { ...curve, name: `${names[index]} Sample`, dE2000 };
    });
    return standard ? { standard, samples } : [];
  });
}
