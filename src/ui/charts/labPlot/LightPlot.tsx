/*
 * Draws the lightness bar with its two labels, the standard as a filled circle in the middle and
 * the sample as an open square at its own height. The colors, texts and the relative height come
 * from the helper's lightPlot; here they are only turned into places in the layout. The bar is
 * painted three times, first with the color gradient and then with the light and the dark haze, so
 * the markers must come after all three to stay visible.
 */
import { Circle, Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { themeProvider } from '@/theme/themeManager';
import { useDrawingId } from '../../useDrawingId';
import { LabelText } from './LabelText';
import type { LabPlotHelper } from './LabPlotHelper';
import { LAB_PLOT_LAYOUT } from './layout';

const { cornerRadius, labelDistance, markerRadius, lightPlot } = LAB_PLOT_LAYOUT;
const { dims, midPoint } = lightPlot;
/**
 * 40 + 410 = 450 in the units of the drawing.
 */
const bottomEdge = dims.y + dims.height;
const markerSize = 2 * markerRadius;

/** Hazes that tell the light end from the dark one where the colors hardly do. */
const lightHaze = { color: 'white', stops: [[0, 0.9], [0.1, 0.6], [0.25, 0]] }; // biome-ignore format: a table
const darkHaze = { color: 'black', stops: [[0, 0], [0.85, 0], [0.95, 0.4], [1, 0.8]] }; // biome-ignore format: a table

/** How light the sample is beside its standard. */
export function LightPlot({ helper }: { helper: LabPlotHelper }) {
  // The gradients and the fills that refer to them build their names from this id, the hazes by
  // adding their color, so both places must change together.
  const id = useDrawingId();
  // What remains in crossColors includes the stroke colors of both markers.
  const { topPoint, bottomPoint, sampleY, labelText, ...crossColors } = helper.lightPlot;
  // Top edge of the square, not yet held inside the bar. For a sampleY of 0.02 it is about 36,
  // above the bar, and the square is then drawn at 42; the lowest place is 450 - 24 - 2 = 424.
  const sampleTop = dims.y + sampleY * dims.height - markerRadius;
  // Shared by all three gradients. Each adds its own x2: the width of the bar makes the colors run
  // diagonally, and 0 makes the hazes run straight down.
  const gradient = { gradientUnits: 'userSpaceOnUse', x1: 0, y1: 0, y2: dims.height } as const;
  return (
    <>
      <Defs>
        <LinearGradient id={id} {...gradient} x2={dims.width}>
          <Stop offset={0} stopColor={topPoint.toHex()} />
          <Stop offset={1} stopColor={bottomPoint.toHex()} />
        </LinearGradient>
        {[lightHaze, darkHaze].map(({ color, stops }) => (
          <LinearGradient key={color} id={id + color} {...gradient} x2={0}>
            {stops.map(([offset, opacity]) => (
              <Stop key={offset} offset={offset} stopColor={color} stopOpacity={opacity} />
            ))}
          </LinearGradient>
        ))}
      </Defs>
      <LabelText x={midPoint.x} y={dims.y - labelDistance}>
        {labelText.top}
      </LabelText>
      <Rect
        {...dims}
        rx={cornerRadius}
        fill={`url(#${id})`}
        stroke={themeProvider.colors.primary.content}
        strokeWidth={2}
      />
      <Rect {...dims} rx={cornerRadius} fill={`url(#${id}${lightHaze.color})`} />
      <Rect {...dims} rx={cornerRadius} fill={`url(#${id}${darkHaze.color})`} />
      <Circle
        cx={midPoint.x}
        cy={midPoint.y}
        r={markerRadius}
        fill={helper.standardLab.toHex()}
        stroke={crossColors.standardLabCrossColor}
        strokeWidth={2}
      />
      {helper.sampleLab && (
        <Rect
          x={midPoint.x - markerRadius}
          y={Math.min(bottomEdge - markerSize - 2, Math.max(dims.y + 2, sampleTop))}
          width={markerSize}
          height={markerSize}
          fill="none"
          stroke={crossColors.sampleLabCrossColor}
          strokeWidth={2}
        />
      )}
      <LabelText x={midPoint.x} y={bottomEdge + labelDistance}>
        {labelText.bottom}
      </LabelText>
    </>
  );
}
