/*
 * A framed landscape on a 16 by 16 grid, tinted through `color`, its sky left open by the even-odd
 * rule.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export const PhotoDrawing = (props: SvgProps) => (
  <Svg viewBox="0 0 16 16" {...props}>
    <Path
      fill="currentColor"
      fillRule="evenodd"
      d="M3 2.5h10A1.5 1.5 0 0 1 14.5 4v8a1.5 1.5 0 0 1-1.5 1.5H3A1.5 1.5 0 0 1 1.5 12V4A1.5 1.5 0 0 1 3 2.5zM2.8 3.8v6.4l3-3 2.7 2.7 1.6-1.6 3.1 3.1V3.8zM10.4 4.9a1.1 1.1 0 1 1 0 2.2 1.1 1.1 0 0 1 0-2.2z"
    />
  </Svg>
);
