import { Polygon } from 'react-native-svg';
import type { MetamerismDifference } from '@/color/delta/metamerism';
import { themeProvider } from '@/theme/themeManager';
import { type Point, pointOnCircle, toPolygon } from './pointOnCircle';

export interface RadarLayerProps {
  data: readonly MetamerismDifference[];
  radius: number;
  center: Point;
}

/** Differences below it are shown as 0.00. */
const leastDifference = 0.005;

/** How far the outer edge of a wedge lies from the center: the largest difference reaches the radius. */
export function wedgeLength(difference: number, { data, radius }: RadarLayerProps): number {
  const largest = Math.max(...data.map((entry) => entry.difference));
  return largest < leastDifference ? 0 : (difference / largest) * radius;
}

/** By how much a difference exceeds the smallest one: a match that is poor everywhere is no metamerism. */
function wedgeColor(excess: number): string {
  if (excess > 3) return '#EA2A4A';
  if (excess > 1.5) return '#E8862A';
  if (excess > 1) return '#EACA2A';
  return excess > 0.5 ? '#91EA2A' : '#29EB84';
}

/** A wedge for each illuminant. */
export function GraphBars(props: RadarLayerProps) {
  const { data, center } = props;
  const smallest = Math.min(...data.map(({ difference }) => difference));
  const wedgeAngle = 360 / data.length;
  return data.map(({ illuminant, difference }, index) => {
    const radius = wedgeLength(difference, props);
    const edge = [index, index + 1].map((side) =>
      pointOnCircle({ angle: side * wedgeAngle, radius, center }),
    );
    return (
      <Polygon
        key={illuminant}
        points={toPolygon([center, ...edge])}
        fill={wedgeColor(difference - smallest)}
        stroke={themeProvider.colors.card.background}
        strokeWidth={2}
      />
    );
  });
}
