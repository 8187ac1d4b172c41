/*
 * Draws the legend below the plots: a circle with the name of the standard and a square with that
 * of the sample. The markers have fixed places in the layout, so it is the font size of each name
 * that adapts to the room up to the next marker or the edge of the drawing.
 */
import { Circle, Rect } from 'react-native-svg';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { sourceName } from '@/color/items/sourceName';
import { shortenName } from '@/color/shortenName';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import { LabelText } from './LabelText';
import { LAB_PLOT_LAYOUT } from './layout';

const { markerRadius, legend, viewBox } = LAB_PLOT_LAYOUT;
/**
 * Measured from the middle of the marker, so with a marker radius of 12 the name starts 6 units
 * beside it.
 */
const nameDistance = 18;
/**
 * Estimated width of a letter as a fraction of the font size; the text itself is not measured.
 */
const letterWidth = 0.55;

interface LabPlotLegendProps {
  standardWrapper: ColorWrapper;
  sampleWrapper: ColorWrapper;
}

/** Which marker is which color. */
export function LabPlotLegend({ standardWrapper, sampleWrapper }: LabPlotLegendProps) {
  const { standard, sample } = strings.color_sensor;
  const outline = { fill: 'none', stroke: themeProvider.colors.primary.content, strokeWidth: 2 };
  // Also the limit for the standard's name, which has the room from 89 to 353.
  const sampleLeft = legend.sampleX - markerRadius;
  return (
    <>
      <Circle cx={legend.standardX} cy={legend.y} r={markerRadius} {...outline} />
      <Name x={legend.standardX + nameDistance} end={sampleLeft}>
        {sourceName(standardWrapper) || standard}
      </Name>
      <Rect
        x={sampleLeft}
        y={legend.y - markerRadius}
        width={2 * markerRadius}
        height={2 * markerRadius}
        {...outline}
      />
      <Name x={legend.sampleX + nameDistance} end={viewBox.width}>
        {sourceName(sampleWrapper) || sample}
      </Name>
    </>
  );
}

/** Long names are written smaller, so that they end before `end`. */
function Name({ x, end, children }: { x: number; end: number; children: string }) {
  const name = shortenName(children);
  // In the 264 units of the standard, up to 30 letters keep size 16, and 40 letters get 264 /
  // (0.55 * 40) = 12. An empty name divides by zero, which gives Infinity and so 16.
  const fontSize = Math.min(16, (end - x) / (letterWidth * name.length));
  return (
    <LabelText x={x} y={legend.y} fontSize={fontSize} textAnchor="start">
      {name}
    </LabelText>
  );
}
