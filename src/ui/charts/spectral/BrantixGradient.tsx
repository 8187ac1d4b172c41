import Svg, { Defs, LinearGradient, Rect, type RectProps, Stop } from 'react-native-svg';
import { verticalScale } from '@/theme/scaling';
import { SvgText } from '@/ui/text/SvgText';
import { useDrawingId } from '../../useDrawingId';
import type { AxisTitleProps } from '../drawing/Axis';
import { useChart } from '../drawing/Chart';
import { spectrumRange, spectrumStops } from './spectrumStops';

interface SpectrumStripProps extends RectProps {
  /** Where its first and last color lie in the drawing; without them at the ends of the strip. */
  ends?: readonly [number, number];
}

function SpectrumStrip({ ends, ...props }: SpectrumStripProps) {
  const id = useDrawingId();
  const reach = ends && ({ gradientUnits: 'userSpaceOnUse', x1: ends[0], x2: ends[1] } as const);
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1={0} x2={1} y1={0} y2={0} {...reach}>
          {spectrumStops.map(({ offset, color }) => (
            <Stop key={offset} offset={`${offset}%`} stopColor={color} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect rx={2} fill={`url(#${id})`} {...props} />
    </>
  );
}

/** The colors of visible light, as wide and high as there is room. */
export const BrantixGradient = () => (
  <Svg width="100%" height="100%">
    <SpectrumStrip width="100%" height="100%" />
  </Svg>
);

const stripHeight = verticalScale(8);

/** The title of a wavelength axis, below the colors of its wavelengths. */
export function BrantixGradientAxisLabel({ text, y, style }: AxisTitleProps) {
  const { x } = useChart();
  const [left, right] = x.range();
  const stripWidth = Math.max(0, right - left);
  return (
    <>
      <SpectrumStrip
        ends={[x(spectrumRange[0]), x(spectrumRange[1])]}
        x={left}
        y={y}
        width={stripWidth}
        height={stripHeight}
      />
      <SvgText
        {...style}
        x={left + stripWidth / 2}
        y={y + stripHeight + verticalScale(4) + 0.8 * style.fontSize}
        textAnchor="middle"
      >
        {text}
      </SvgText>
    </>
  );
}
