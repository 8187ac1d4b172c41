import type { LabCoordinates } from '@/color-science/cieLab';
import { ColorReading } from '../ColorReading';

/** A scan that knows this Lab (D50, 2°) in each of the batches, and no curve. */
export const labScan = (lab: LabCoordinates, batches = ['95'], more: object = {}) =>
  ColorReading.fromJSON({
    batch: batches[0],
    batched_labs: batches.map((batch) => ({ batch, lab: { ...lab, illuminant: 'D50', observer: '2°' } })),
    ...more,
  }).asWrapper();
