/*
 * Draws a row of overlapping outlined circles, centred in a square view box, as a picture of the
 * number of scans.
 */
import Svg, { Circle } from 'react-native-svg';
import { averagingColors } from './averagingColors';

interface OverlappingCirclesIconProps {
  count: number;
  size?: number;
  color?: string;
}

const box = 24;
const distance = 3.4;

/** One circle for each scan. */
export function OverlappingCirclesIcon({
  count,
  size = 14,
  color = averagingColors.accentOnDark,
}: OverlappingCirclesIconProps) {
  // Fractions are cut off and at least one circle is drawn: 2.9 gives two, 0 gives one.
  const circles = Math.max(1, Math.trunc(count));
  // Centres the row: three circles span 6.8, so their centres lie at 8.6, 12 and 15.4.
  const first = (box - (circles - 1) * distance) / 2;
  // The drawing is wider than its view box, 20 for a height of 14, which leaves room beside the
  // outer circles of a long row.
  return (
    <Svg width={(size * 10) / 7} height={size} viewBox={`0 0 ${box} ${box}`}>
      {Array.from({ length: circles }, (_, index) => first + index * distance).map((cx) => (
        <Circle key={cx} cx={cx} cy={box / 2} r={5.2} stroke={color} strokeWidth={1.8} fill="none" />
      ))}
    </Svg>
  );
}
