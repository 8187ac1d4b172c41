/*
 * Assembles the Lab list of a reading from either of its two stored forms. Stored Labs are read
 * first, then Labs computed from the main spectrum and the curves replace those of the same
 * batches, and the Norvette calibration is applied last. The app-data form also takes in a
 * separate main Lab and narrows the list for a Color Zephor 1.
 */
import { ModelDetector } from '@/color-science/ModelDetector';
import { type JsonRecord, toList } from '@/lib/json';
import { BATCH_ADJUSTED, BatchedLabColor } from '../BatchedLabColor';
import type { BatchedSpectrum } from '../BatchedSpectrum';
import { readingConfig } from '../readingConfig';

/** What a reading holds beside its Labs. */
export interface Measured {
  batch: string;
  model?: string;
  spectrum?: BatchedSpectrum;
  curves?: BatchedSpectrum[];
}

const colorZephor1Batches = ['95', '99'];

export const isOfColorZephor1 = ({ batch }: BatchedLabColor) => colorZephor1Batches.includes(batch);

const readLabs = (json: unknown): BatchedLabColor[] => toList(json).map(BatchedLabColor.fromJSON);

/**
 * A Lab that names its own model is kept as it is; the others are copied with the given model.
 */
const withModel = (labs: BatchedLabColor[], model?: string): BatchedLabColor[] =>
  labs.map((lab) => (lab.model ? lab : new BatchedLabColor({ lab, batch: lab.batch, model })));

/** Adds the Labs of the curves in front; they take the place of other Labs of their batches. */
function withLabsOfCurves(
  curves: readonly BatchedSpectrum[],
  labs: BatchedLabColor[],
  unnamedBatch: string,
): BatchedLabColor[] {
  const batchOf = ({ batch }: BatchedSpectrum) => batch || unnamedBatch;
  // Curves without a batch count under the substitute name here too, so they also displace stored
  // Labs of that name.
  const batches = new Set(curves.map(batchOf));
  return [
    ...curves.flatMap((curve) =>
      BatchedLabColor.labsToBatchedLabs(curve.labsUnderAllConditions(), batchOf(curve), curve.model),
    ),
    ...labs.filter(({ batch }) => !batches.has(batch)),
  ];
}

function withLabsOfSpectra({ spectrum, curves = [] }: Measured, labs: BatchedLabColor[]): BatchedLabColor[] {
  const main = spectrum ? [spectrum] : [];
  // The inner call puts in the main spectrum's Labs, then the outer one those of the curves. A
  // curve with the main spectrum's batch therefore replaces its Labs.
  return withLabsOfCurves(curves, withLabsOfCurves(main, labs, BATCH_ADJUSTED), 'unknown');
}

/** The Norvette edition calibrates the "95" values of its instruments in its own way. */
function withNorvetteLab(labs: BatchedLabColor[]): BatchedLabColor[] {
  const own = readingConfig.isNQ ? labs.find(({ batch }) => batch === '95_cz2_nq') : undefined;
  const replaced = labs.find(({ batch }) => batch === '95');
  // Both Labs must be present, and the edition flag set, or the list is returned unchanged.
  if (!own || !replaced) return labs;
  const lab = new BatchedLabColor({ lab: own, batch: '95', model: own.model ?? '4.0' });
  return labs.map((other) => (other === replaced ? lab : other));
}

export function labsOfDeviceForm(json: JsonRecord, measured: Measured): BatchedLabColor[] {
  // The transfer form of spectral readings holds the list under its app-data name only.
  const stored = readLabs(json.batched_labs ?? json.unifiedBatchLabs);
  const labs = measured.spectrum ? stored : withModel(stored, measured.model);
  return withNorvetteLab(withLabsOfSpectra(measured, labs));
}

export function labsOfAppDataForm(json: JsonRecord, measured: Measured): BatchedLabColor[] {
  const { batch, model, spectrum } = measured;
  const stored = withModel(readLabs(json.unifiedBatchLabs), model);
  // With a spectrum the separate `lab` field is not read, since the Labs are computed from the
  // curve.
  if (spectrum) return withNorvetteLab(withLabsOfSpectra(measured, stored));

  const main = json.lab ? new BatchedLabColor({ lab: json.lab, batch, model }) : undefined;
  // The main Lab is appended only if no stored one matches its illuminant, observer and batch,
  // which avoids a duplicate.
  const isStored =
    main && BatchedLabColor.find(stored, main.illuminant, main.observer, { batch: main.batch });
  const labs = main && !isStored ? [...stored, main] : stored;
  return withNorvetteLab(ModelDetector.isColorZephor1(model) ? labs.filter(isOfColorZephor1) : labs);
}
