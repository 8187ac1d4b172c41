/*
 * Gathers the run steps of a quality-control job into standards with their samples.
 * JobAsExportables groups the steps by part, looks each part up by its uuid, and has standardOf
 * and readingToExportable turn the colours into exportables of one shared batch. A colour that
 * yields no exportable comes through as undefined, not as an error.
 */
import type { ColorProvider } from '@/color/ColorProvider';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { type Exportable, productColorToExportable, spectralReadingToExportable } from './exportables';

/** What exports read of a part of a quality-control job. */
export interface ExportedPart {
  uuid: string;
  name?: string;
  isDefinedUsingProduct: boolean;
  isDefinedUsingScan: boolean;
  standardWrapper?: ColorWrapper | null;
  standard?: ColorProvider | null;
}

/** The samples of one part in one run. */
export interface ExportedRunStep {
  uuid: string;
  jobStepUUID: string;
  hasAllScans: boolean;
  sampleWrapper?: ColorWrapper | null;
}

function readingToExportable(
  color: unknown,
  name: string,
  uuid: string,
  batch: string,
): Exportable | undefined {
  const reading = getScan(color);
  const exportable = reading && spectralReadingToExportable(reading, uuid, batch);
  return exportable && { ...exportable, name };
}

/**
 * The product flag wins when both are set. With neither flag the part has no standard.
 */
function standardOf(part: ExportedPart, batch: string): Exportable | undefined {
  const { uuid, name = '', standardWrapper, standard } = part;
  if (part.isDefinedUsingProduct) {
    return productColorToExportable(
      standardWrapper?.selectedColor(),
      standardWrapper?.product?.name?.(),
      uuid,
      batch,
    );
  }
  return part.isDefinedUsingScan ? readingToExportable(standard, name, uuid, batch) : undefined;
}

/** Each part with what its complete runs have measured. Steps of other parts are left out. */
export function JobAsExportables(
  parts: readonly ExportedPart[],
  runSteps: readonly ExportedRunStep[],
  batch = reduxTargetBatch(),
): { standard?: Exportable; samples: (Exportable | undefined)[] }[] {
  // The Set keeps the order in which the steps first name a part: steps for b, a, b give b, then
  // a. A part that no step names does not appear.
  const partIds = [...new Set(runSteps.map(({ jobStepUUID }) => jobStepUUID))];
  return partIds.flatMap((partId) => {
    const part = parts.find(({ uuid }) => uuid === partId);
    if (!part) return [];
    // An incomplete run gives no entry, while a complete one without a usable reading leaves
    // undefined in its place. A part with only incomplete runs still comes out, with an empty
    // list.
    const samples = runSteps
      .filter(({ jobStepUUID, hasAllScans }) => jobStepUUID === partId && hasAllScans)
      .map(({ uuid, sampleWrapper }) =>
        readingToExportable(sampleWrapper?.selectedColor(), `${part.name ?? ''} Sample`, uuid, batch),
      );
    return { standard: standardOf(part, batch), samples };
  });
}
