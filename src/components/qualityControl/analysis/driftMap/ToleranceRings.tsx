/*
 * Draws the warn and fail limits of a drift map around its origin, as two rectangles or two rings,
 * depending on the kind of the ring.
 */
import { Rect } from 'react-native-svg';
import type { ScatterRing } from '@/qc/analysis/scatterRings';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { useChart } from '@/ui/charts/drawing/Chart';
import { RangeRing } from '../../scanCharts/RangeRing';

interface ToleranceRectRingProps {
  /** Half of its width and height, in the units of the data. */
  xHalf: number;
  yHalf: number;
  stroke: string;
}

function ToleranceRectRing({ xHalf, yHalf, stroke }: ToleranceRectRingProps) {
  const { x, y } = useChart();
  // Turns data units into places on the chart. SVG counts downwards, so the upper edge belongs to
  // the positive yHalf. If x(-2) is 40 and x(2) is 80, the rectangle starts at 40 and is 40 wide.
  const [left, top] = [x(-xHalf), y(yHalf)];
  return (
    <Rect x={left} y={top} width={x(xHalf) - left} height={y(-yHalf) - top} fill="none" stroke={stroke} />
  );
}

const warnStroke = `${brantixColorDefs.yellow}55`;
const failStroke = `${brantixColorDefs.red}55`;

/** The limits around the standard. */
export function ToleranceRings({ ring }: { ring: ScatterRing | null }) {
  // Without limits the map is drawn with no rings.
  if (!ring) return null;
  if (ring.kind === 'rect')
    return (
      <>
        <ToleranceRectRing xHalf={ring.xWarn} yHalf={ring.yWarn} stroke={warnStroke} />
        <ToleranceRectRing xHalf={ring.xFail} yHalf={ring.yFail} stroke={failStroke} />
      </>
    );
  // An empty list of dashes gives an unbroken line.
  const solid = { fill: 'none', dashes: [] };
  return (
    <>
      <RangeRing {...solid} xRadius={ring.warn} yRadius={ring.warn} stroke={warnStroke} />
      <RangeRing {...solid} xRadius={ring.fail} yRadius={ring.fail} stroke={failStroke} />
    </>
  );
}
