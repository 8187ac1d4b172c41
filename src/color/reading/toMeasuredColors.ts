/*
 * Splits one reading into measured colours, either by its curves or by its Labs grouped by batch
 * and model. Both ways attach the same origin, which includes the whole reading in app-data form,
 * to each result.
 */
import { ModelDetector } from '@/color-science/ModelDetector';
import type { BatchedLabColor } from '../BatchedLabColor';
import type { ColorReading } from '../ColorReading';
import { MeasuredColor } from '../MeasuredColor';

const originOf = (reading: ColorReading, scanner: string) => ({
  measurement_device: { measurement_device_uuid: reading.serial, trust_level: 100 },
  raw_data: reading.toAppDataJSON(),
  measurement_device_class: ModelDetector.measurementDeviceClass(reading.model, reading.batch),
  created_at: reading.created_at,
  scanner,
});

/** One measured colour for each curve, as a product library keeps them. */
export function measuredColorsOfCurves(reading: ColorReading, scanner: string): MeasuredColor[] {
  // Built once and spread into each colour, so the results are made from the same raw_data object.
  const origin = originOf(reading, scanner);
  return (reading.batched_curves ?? []).map((curve) =>
    MeasuredColor.fromJSON({
      ...origin,
      batch: curve.batch || 'unknown',
      model: curve.model ?? reading.model,
      lab: curve.labColor().toJSON(),
      spectrum: curve.toJSON(),
      spectrum_labs: curve.labsUnderAllConditions().map((lab) => lab.toJSON()),
    }),
  );
}

/** One measured colour for each batch and model among the reading's Labs. */
export function measuredColorsOfLabs(reading: ColorReading, scanner: string): MeasuredColor[] {
  const origin = originOf(reading, scanner);
  const groups = new Map<string, BatchedLabColor[]>();
  for (const lab of reading.batched_labs) {
    // Labs without a model take the reading's, so with a reading of model "4.0" they join the
    // group "95|4.0" of Labs that name it themselves.
    const key = `${lab.batch}|${lab.model ?? reading.model}`;
    groups.set(key, [...(groups.get(key) ?? []), lab]);
  }
  return [...groups.values()].map((labs) => {
    const { batch, model = reading.model } = labs[0];
    // The D50, 2° Lab represents the group; if it has none, the first Lab does. A group is never
    // empty, so labs[0] exists.
    const main = labs.find((lab) => lab.illuminant === 'D50' && lab.observer === 'TWO_DEGREE') ?? labs[0];
    return MeasuredColor.fromJSON({
      ...origin,
      batch,
      model,
      lab: main.toJSON(),
      spectrum: reading.spectrum({ batch, model })?.toJSON(),
      spectrum_labs: labs.map((lab) => lab.toJSON()),
    });
  });
}
