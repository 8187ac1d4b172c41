import { allConditions, type Conditions, observerText } from '@/color-science/conditions';
import { batchesOfType, type InstrumentModel } from '@/color-science/instrumentCatalog';
import { ModelDetector } from '@/color-science/ModelDetector';
import { Spectrum } from '@/color-science/Spectrum';
import type { CurveJSON, LabJSON, MeasuredSurface } from '../nativeModules/Colorimeter.types';
import type { Surface } from './surface';
import { wavelengths } from './surfaceSamples';

const d50: Conditions = { illuminant: 'D50', observer: 'TWO_DEGREE' };

/** Those of its type; but each of the first Brantix instruments has a single one. */
export const batchesOfModel = ({ deviceType, batch }: InstrumentModel): string[] =>
  deviceType === 'brantix' ? [batch] : batchesOfType(deviceType);

/** Batches of the first Color Zephor stand for a single Lab. */
const isFirstGeneration = (batch: string) => batch === '95' || batch === '99';

export const toCurveJSON = (curve: readonly number[]): CurveJSON => ({
  start: wavelengths[0],
  step: 10,
  curve,
});

function labUnder({ illuminant, observer }: Conditions, curve: readonly number[]): LabJSON {
  const { L, a, b } = Spectrum.fromJSON(toCurveJSON(curve)).toLab(illuminant, observer);
  return { L, a, b, illuminant, observer: observerText(observer) };
}

/** Three counts for the first Color Zephor, which grow with X, Y and Z; else the curve and its end once more. */
function toRawColor(model: string, curve: readonly number[]): number[] {
  if (!ModelDetector.isColorZephor1(model)) return [...curve, curve[curve.length - 1]];
  const [x, y, z] = Spectrum.fromJSON(toCurveJSON(curve)).toLab().toXYZ();
  return [220 * x, 250 * y, 142 * z];
}

/** What an instrument of this model answers about a surface. Its main curve and colour are those of `batch`. */
export function measure(
  { model, batch, batches }: { model: string; batch: string; batches: readonly string[] },
  { curveOf, gloss }: Surface,
): MeasuredSurface {
  const isColorimeter = ModelDetector.isColorZephor(model) || ModelDetector.isColorZephor1v2(model);
  const isSpectral = ModelDetector.isSpectral(model);
  const main = curveOf(batch);
  const ownBatches = batches.filter((name) => !isFirstGeneration(name));
  const batchesWithAllLabs = isColorimeter ? ownBatches.filter((name) => name === batch || !isSpectral) : [];

  const labsOf = (name: string, conditions: readonly Conditions[]) =>
    conditions.map((condition) => ({ batch: name, lab: labUnder(condition, curveOf(name)) }));
  const labs = [
    ...batchesWithAllLabs.flatMap((name) => labsOf(name, allConditions)),
    ...batches.filter(isFirstGeneration).flatMap((name) => labsOf(name, [d50])),
  ];

  return {
    raw_color: toRawColor(model, main),
    ...(gloss !== undefined && ModelDetector.hasShutter(model) && { gloss: { gloss } }),
    ...(isSpectral && {
      ...toCurveJSON(main),
      batched_curves: ownBatches.map((name) => ({ batch: name, curve: toCurveJSON(curveOf(name)) })),
    }),
    ...(isColorimeter && {
      adjusted_lab: labUnder(d50, main),
      adjusted_lab_10_degree: labUnder({ ...d50, observer: 'TEN_DEGREE' }, main),
    }),
    ...(labs.length > 0 && { batched_labs: labs }),
  };
}
