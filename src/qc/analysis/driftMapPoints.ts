import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { colorAndTextForQCResult } from '../judging/colorAndTextForQCResult';
import { QCResultType } from '../records/QCResultType';
import type { ScatterGroup, ScatterPoint } from './runCentroidScatter';
import { chartSpaceUnit } from './scanChartSettings';
import { ringReach } from './scatterRings';

/** White belongs to the point that is looked at. */
const driftResultColor = (result: QCResultType): string =>
  result === QCResultType.Incomplete ? brantixColorDefs.lightGrey : colorAndTextForQCResult(result)[0];

/** How far the axes reach. All points count, also those that playback has not come to: the axes stand still. */
export function driftMapReach({ points, space, abRing, lcRing }: ScatterGroup): number {
  const unit = chartSpaceUnit(space);
  const farthest = Math.max(
    0,
    ...points.flatMap(({ ab, lc }) => [ab.x, ab.y, lc.x, lc.y].map((value) => Math.abs(value))),
  );
  return Math.max(
    farthest + unit,
    ringReach(abRing) + 0.5 * unit,
    ringReach(lcRing) + 0.5 * unit,
    2.9 * unit,
  );
}

const twoDigits = (opacity: number) =>
  Math.round(255 * opacity)
    .toString(16)
    .padStart(2, '0');

/** The last point is the one that is looked at; the older ones fade. */
export function driftMapDots(points: readonly ScatterPoint[], plane: 'ab' | 'lc') {
  const newest = Math.max(0, ...points.map(({ xIndex }) => xIndex));
  return points.map((point) => {
    const { xIndex, result, runNumber } = point;
    const opacity = newest === 0 ? 1 : 0.35 + (0.65 * xIndex) / newest;
    const fill = driftResultColor(result) + twoDigits(opacity);
    return { ...point[plane], runNumber, fill, isCurrent: xIndex === newest };
  });
}
