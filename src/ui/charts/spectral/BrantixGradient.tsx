import Svg, { Defs, LinearGradient, Rect, type RectProps, Stop } from 'react-native-svg';
import { moderateScale, verticalScale } from '@/theme/scaling';
import { SvgText } from '@/ui/text/SvgText';
import { useDrawingId } from '../../useDrawingId';
import type { AxisTitleProps } from '../drawing/Axis';
import { useChart } from '../drawing/Chart';
import { spectrumStops } from './spectrumStops';

function SpectrumStrip(props: RectProps) {
  const id = useDrawingId();
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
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
  const { width } = useChart();
  const left = moderateScale(58);
  const stripWidth = Math.max(0, width - left - moderateScale(32));
  return (
    <>
      <SpectrumStrip x={left} y={y} width={stripWidth} height={stripHeight} />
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
