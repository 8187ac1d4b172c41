import type { TextProps } from 'react-native-svg';
import { ColorDelta } from '@/color-science/ColorDelta';
import { toFixedText } from '@/lib/toFixedText';
import { themeProvider } from '@/theme/themeManager';
import { SvgText } from '@/ui/text/SvgText';
import { type RadarLayerProps, wedgeLength } from './GraphBars';
import { pointOnCircle } from './pointOnCircle';

const RadarText = ({ fontSize, ...props }: TextProps & { fontSize: number }) => (
  <SvgText
    fontSize={fontSize}
    dy={0.35 * fontSize}
    fontWeight="bold"
    fill={themeProvider.colors.card.content}
    textAnchor="middle"
    {...props}
  />
);

/** The middle of each wedge, and how much nearer to the center its straight outer edge lies there. */
function middles({ data }: RadarLayerProps) {
  const wedgeAngle = 360 / data.length;
  const shortening = Math.cos((wedgeAngle * Math.PI) / 360);
  return data.map((entry, index) => ({ ...entry, angle: (index + 0.5) * wedgeAngle, shortening }));
}

/** The names of the illuminants around the rings. */
export function OuterLabels(props: RadarLayerProps) {
  const { radius, center } = props;
  return middles(props).map(({ illuminant, angle, shortening }) => (
    <RadarText
      key={illuminant}
      fontSize={18}
      {...pointOnCircle({ angle, radius: radius * shortening + 26, center })}
    >
      {illuminant}
    </RadarText>
  ));
}

/** Which end of a text lies towards its wedge. */
function anchorAt(angle: number): TextProps['textAnchor'] {
  if (angle > 135 && angle < 215) return 'middle';
  return angle > 215 ? 'end' : 'start';
}

/** So near to the center the texts would lie on one another. */
const leastDistance = 40;

/** The difference under each illuminant, beyond its wedge. */
export function RangeLabels(props: RadarLayerProps) {
  return middles(props).map(({ illuminant, difference, angle, shortening }) => {
    const radius = Math.max(leastDistance, wedgeLength(difference, props) * shortening + 14);
    return (
      <RadarText
        key={illuminant}
        fontSize={14}
        textAnchor={anchorAt(angle)}
        {...pointOnCircle({ angle, radius, center: props.center })}
      >
        {toFixedText(difference, 2)}
      </RadarText>
    );
  });
}

/** By which formula the colors differ, in a corner beside the figure. */
export const FormulaLabel = ({ formula }: { formula: string }) => (
  <RadarText fontSize={16} textAnchor="start" x={8} y={24}>
    {ColorDelta.displayName(formula)}
  </RadarText>
);
