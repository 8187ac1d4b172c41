/*
 * Draws a color difference as an SVG: a bar of colored segments, worst at the left, with a circle
 * on it or a triangle above it. The mode flags choose the colors, their number sets the width, and
 * accuracyBar works out where the marker goes. Sizes are viewBox units, which scale with the full
 * width.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { themeProvider } from '@/theme/themeManager';
import {
  barHeight,
  barWidth,
  circleMarker,
  segmentLength,
  segmentStart,
  triangle,
  triangleTip,
} from './accuracyBar';
import { DeltaBarColors } from './matchQuality';

interface AccuracyIndicatorProps {
  deltaE: number;
  /** Four segments; goes before `asQC`. */
  asColorMatch?: boolean;
  /** Three segments. */
  asQC?: boolean;
  maxDeltaE?: number;
  indicatorShape?: 'circle' | 'triangle';
  circleRadius?: number;
}

/**
 * The third color, of a good match, is skipped: three segments show only unusable, usable and
 * excellent.
 */
const [unusable, usable, , excellent] = DeltaBarColors;

function segmentColors({ asColorMatch, asQC }: AccuracyIndicatorProps): string[] {
  if (asColorMatch) return DeltaBarColors;
  return asQC ? [unusable, usable, excellent] : [];
}

/** A bar from worst to best with a marker at a color difference. */
export function AccuracyIndicator(props: AccuracyIndicatorProps) {
  const { deltaE, maxDeltaE, indicatorShape = 'circle', circleRadius = 14.5 } = props;
  const colors = segmentColors(props);
  if (!colors.length) return null;
  const { primary } = themeProvider.colors;
  // Both a missing maxDeltaE and 0 become 5, so accuracyBar never divides by zero.
  const bar = { segments: colors.length, deltaE, maxDeltaE: maxDeltaE || 5 };
  const isCircle = indicatorShape === 'circle';
  const width = barWidth(colors.length);
  // A circle of radius 14.5 needs 2 * 14.5 + 2 = 31, the 2 leaving room for the outer half of its
  // stroke at top and bottom. With a triangle it is 6 + 16 + 10 = 32.
  const height = isCircle ? 2 * circleRadius + 2 : barHeight + triangle.height + triangle.distance;
  // Puts the middle of the bar at the circle's center: 12.5 + 6 / 2 = 15.5, which is radius + 1.
  const barTop = isCircle ? circleRadius - 2 : height - barHeight;
  return (
    <Svg width="100%" viewBox={`0 0 ${width} ${height}`} style={{ aspectRatio: width / height }}>
      <Rect y={barTop} width={width} height={barHeight} rx={4} fill={`${primary.border}33`} />
      {colors.map((color, index) => (
        <Rect
          key={color}
          x={segmentStart(index)}
          y={barTop}
          width={segmentLength}
          height={barHeight}
          rx={4}
          fill={color}
        />
      ))}
      {isCircle ? (
        <CircleMarker {...circleMarker(bar, circleRadius)} radius={circleRadius} colors={colors} />
      ) : (
        <TriangleMarker x={triangleTip(bar)} />
      )}
    </Svg>
  );
}

interface CircleMarkerProps {
  x: number;
  radius: number;
  segment: number;
  colors: string[];
}

const CircleMarker = ({ x, radius, segment, colors }: CircleMarkerProps) => (
  <Circle
    cx={x}
    cy={radius + 1}
    r={radius}
    fill={colors[segment]}
    stroke={themeProvider.colors.primary.background}
    strokeWidth={2}
  />
);

/**
 * The tip points down at y 16, 10 above the bar; for x 328 the base runs from 315 to 341.
 */
function TriangleMarker({ x }: { x: number }) {
  const { content } = themeProvider.colors.primary;
  const { width, height } = triangle;
  return (
    <Path
      d={`M${x} ${height}L${x - width / 2} 0H${x + width / 2}Z`}
      fill={content}
      stroke={content}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  );
}
