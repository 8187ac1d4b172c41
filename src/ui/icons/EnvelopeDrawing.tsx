/*
 * An envelope on a 16 by 16 grid, filled with `currentColor` so that the `color` prop tints it.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export const EnvelopeDrawing = (props: SvgProps) => (
  <Svg viewBox="0 0 16 16" {...props}>
    <Path
      fill="currentColor"
      d="M1 4.6v7.4a1.5 1.5 0 0 0 1.5 1.5h11A1.5 1.5 0 0 0 15 12V4.6L8 9.3zM2.5 2.5A1.5 1.5 0 0 0 1.1 3.4L8 8l6.9-4.6a1.5 1.5 0 0 0-1.4-.9z"
    />
  </Svg>
);
