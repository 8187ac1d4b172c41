/*
 * Compares one reading with the factory tiles and keeps those near enough, the best match first.
 */
import type { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ColorReading } from '@/color/ColorReading';
import { compareLab } from '@/color/delta/compareLab';
import type { Conditions } from '@/color-science/conditions';
import type { FactoryTile } from '../factoryRecord';

export interface CloseTile extends FactoryTile {
  /**
   * The tile's color and the sample are kept under the same conditions, so delta can be traced
   * back to the two.
   */
  standard: BatchedLabColor;
  sample: BatchedLabColor;
  delta: number;
}

/**
 * The limit itself is left out: a difference of 29.9 stays, 30 doesn't.
 */
const farthest = 30;

/** The tiles that a scan may be of, the closest first. */
export function closestTiles(
  reading: ColorReading,
  tiles: readonly FactoryTile[],
  { illuminant, observer }: Conditions,
  formula: string,
): CloseTile[] {
  const sample = reading.labColor(illuminant, observer);
  // map makes a new array, so the sort at the end leaves the caller's tiles in their order.
  return tiles
    .map((tile) => {
      const standard = tile.color.labColor(illuminant, observer);
      return { ...tile, standard, sample, delta: compareLab(formula, sample, standard) };
    })
    .filter(({ delta }) => delta < farthest)
    .sort((a, b) => a.delta - b.delta);
}
