/*
 * Rebuilds a measured surface from raw values, whose count decides the way. With 31 or 32 values
 * they are the curve itself; with 3 they are scaled to XYZ and turned into a curve first. Both
 * ways end in `measure`, and the serial chooses the model that is reported.
 */
import { curveForLab } from '@/color-science/curveForColor';
import { instrumentModels } from '@/color-science/instrumentCatalog';
import { Lab } from '@/color-science/Lab';
import { toNumbers, toRecord, toText } from '@/lib/json';
import type { MeasuredSurface } from '@/platform/nativeModules/Colorimeter.types';
import { batchesOfModel, measure } from '@/platform/simulator/measure';

const conditions = { illuminant: 'D50', observer: 'TWO_DEGREE' } as const;
const curveLength = 31;

/** Simulated instruments carry their model in their serial. */
function modelOf(serial: string | undefined) {
  // `sim-16.2` gives `16.2`. A serial such as `0815`, or none, gives no id, and an id outside the
  // catalogue finds no model; both then fall back to 17.0, or to the first model.
  const id = /^sim-(\d+\.\d+)/.exec(serial ?? '')?.[1];
  const find = (wanted?: string) => instrumentModels.find((model) => model.id === wanted);
  return find(id) ?? find('17.0') ?? instrumentModels[0];
}

/** The reading that an instrument would make of the raw values of an earlier one. */
export function recompute(
  options: unknown,
): MeasuredSurface & { serial?: string; model: string; batch: string } {
  const json = toRecord(options);
  const serial = toText(json.serial);
  const rawColors = toNumbers(json.raw_colors);
  const instrument = modelOf(serial);
  const { id: model, batch } = instrument;

  if (rawColors.length === curveLength || rawColors.length === curveLength + 1) {
    // Of 32 values the last one is left out, so the curve has 31 in either case.
    const curve = rawColors.slice(0, curveLength);
    const measured = measure({ model, batch, batches: batchesOfModel(instrument) }, { curveOf: () => curve });
    return { ...measured, serial, model, batch };
  }
  if (rawColors.length === 3) {
    const [x, y, z] = rawColors;
    // `measure` wants a curve, so one is made for the Lab of the three values. A second value of
    // 5000 gives a Y of 5000 / 250 = 20.
    const { curve } = curveForLab(Lab.fromXYZ([x / 220, y / 250, z / 142], conditions));
    const colorimeter = { model: '4.0', batch: '95', batches: ['95', '99'] };
    return { ...measure(colorimeter, { curveOf: () => curve }), serial, model, batch: colorimeter.batch };
  }
  throw new Error(`An instrument has 3, 31 or 32 raw values, not ${rawColors.length}.`);
}
