/*
 * Draws evenly spaced rings around a center as unfilled polygons. The corners of each ring are
 * placed by pointOnCircle and joined by toPolygon.
 */
import { Polygon } from 'react-native-svg';
import { themeProvider } from '@/theme/themeManager';
import { type Point, pointOnCircle, toPolygon } from './pointOnCircle';

interface RadarLinesProps {
  numSides: number;
  radius: number;
  center: Point;
  steps: number;
}

const corners = [0, 1, 2, 3, 4];

/** The rings that give the radar its scale. */
export function RadarLines({ numSides, radius, center, steps }: RadarLinesProps) {
  const { content, contentSubtle } = themeProvider.colors.card;
  return Array.from({ length: steps }, (_, index) => {
    // Counting from 1 avoids a ring of radius 0 and lets the last one reach the full radius: 4
    // steps of a radius of 100 give 25, 50, 75 and 100.
    const step = index + 1;
    const isOutermost = step === steps;
    const points = corners.map((corner) =>
      pointOnCircle({ angle: (corner * 360) / numSides, radius: (radius * step) / steps, center }),
    );
    return (
      <Polygon
        key={step}
        points={toPolygon(points)}
        fill="none"
        stroke={isOutermost ? content : `${contentSubtle}88`}
        strokeWidth={isOutermost ? 1.5 : 0.75}
      />
    );
  });
}
