import { Spectrum } from '@/color-science/Spectrum';
import { mean } from '@/color-science/statistics';
import { BatchedLabColor } from '../BatchedLabColor';
import { BatchedSpectrum } from '../BatchedSpectrum';
import type { Gloss } from '../ColorProvider';
import { ColorReading } from '../ColorReading';

/**
 * One reading in place of several of the same surface: their curves are averaged, and its colours follow from those.
 * Everything else is that of the first.
 */
export function averageOfScans(
  readings: readonly (ColorReading | null | undefined)[],
): ColorReading | undefined {
  const scans = readings.filter((reading) => !!reading);
  const [first] = scans;
  if (scans.length < 2) return first;

  const spectra = scans.flatMap(({ _spectrum }) => _spectrum ?? []);
  const curves = averageCurves(scans);
  const hasCurve = spectra.length > 0 || curves.length > 0;
  if (!hasCurve && !scans.some(({ gloss }) => gloss)) return first;

  const average = hasCurve
    ? ColorReading.fromJSON({
        ...first.toJSON(),
        ...(spectra.length > 0 && Spectrum.averageSpectrum(spectra).toJSON()),
        ...(curves.length > 0 && {
          batched_curves: curves.map((curve) => ({
            batch: curve.batch,
            model: curve.model,
            curve: curve.toJSON(),
          })),
        }),
        batched_labs: averageLabs(scans).map((lab) => lab.toBatchedJSON()),
      })
    : ColorReading.fromAppDataJSON(first.toAppDataJSON());
  average.gloss = averageGloss(scans);
  return average;
}

/** One curve for each batch and model, of those scans that have it. */
function averageCurves(scans: readonly ColorReading[]): BatchedSpectrum[] {
  const curves = scans.flatMap(({ batched_curves }) => batched_curves ?? []).filter(({ batch }) => batch);
  const isAlike = (one: BatchedSpectrum, other: BatchedSpectrum) =>
    one.batch === other.batch && one.model === other.model;
  return curves
    .filter((curve, index) => curves.findIndex((other) => isAlike(curve, other)) === index)
    .map((curve) => {
      const alike = curves.filter((other) => isAlike(curve, other));
      return BatchedSpectrum.fromSpectrum(Spectrum.averageSpectrum(alike), curve.batch, curve.model);
    });
}

/**
 * Spectral instruments give the batches of the first Color Zephor as Labs alone. Older libraries are searched with
 * them, so they have to be averaged too.
 */
function averageLabs(scans: readonly ColorReading[]): BatchedLabColor[] {
  const [first, ...others] = scans.map((scan) => scan.labsWithoutCurve());
  return first.map((lab) => {
    const { illuminant, observer, batch, model } = lab;
    const same = others.flatMap(
      (labs) => BatchedLabColor.find(labs, illuminant, observer, { batch, model }) ?? [],
    );
    const meanOf = (axis: 'L' | 'a' | 'b') => mean([lab, ...same].map((each) => each[axis]));
    const average = { L: meanOf('L'), a: meanOf('a'), b: meanOf('b'), illuminant, observer };
    return new BatchedLabColor({ lab: average, batch, model });
  });
}

function averageGloss(scans: readonly ColorReading[]): Gloss | undefined {
  const measured = scans.flatMap(({ gloss }) => (gloss && Number.isFinite(gloss.gloss) ? gloss : []));
  return measured[0] && { ...measured[0], gloss: mean(measured.map(({ gloss }) => gloss)) };
}
