import type { Conditions } from '@/color-science/conditions';
import type { ColorProvider } from '../ColorProvider';
import type { ComparedColor } from '../commonBatches';
import { readAlone, sharedBatch, type WantedBatch } from './sharedBatch';

type Pair<Value> = [sample: Value | undefined, standard: Value | undefined];

/**
 * All that is shown of a sample and a standard beside their difference. As long as one is missing, the other needs no
 * batch in common with it, and answers with the best that it has.
 */
export function readPair(
  sample: ComparedColor | null | undefined,
  standard: ComparedColor | null | undefined,
  wanted: WantedBatch,
) {
  const colors = [sample?.selectedColor(), standard?.selectedColor()];
  const present = colors.filter((color) => color !== undefined);
  const shared = present.length === colors.length ? sharedBatch(present, wanted) : readAlone(wanted);
  const each = <Value>(read: (color: ColorProvider) => Value | undefined): Pair<Value> => [
    colors[0] && read(colors[0]),
    colors[1] && read(colors[1]),
  ];
  return {
    batch: shared.batch,
    labs: () => each(shared.labOf),
    labsUnder: (conditions: Conditions) => each((color) => shared.labUnder(conditions, color)),
    curves: () => each((color) => shared.curveOf(color) ?? undefined),
  };
}
