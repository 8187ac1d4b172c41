/*
 * A paint can on a 16 by 16 grid, tinted through `color`; the even-odd rule cuts the inner
 * outlines out as holes.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export const PaintCanDrawing = (props: SvgProps) => (
  <Svg viewBox="0 0 16 16" {...props}>
    <Path
      fill="currentColor"
      fillRule="evenodd"
      d="M2 5.5a6 4.5 0 0 1 12 0v8c0 1.1-2.7 2-6 2s-6-.9-6-2zM3.3 4.7c1.2-.5 2.9-.7 4.7-.7s3.5.2 4.7.7C12.2 3.2 10.3 2.2 8 2.2s-4.2 1-4.7 2.5zM3.5 6c.7.5 2.4.9 4.5.9s3.8-.4 4.5-.9c-.7-.5-2.4-.9-4.5-.9S4.2 5.5 3.5 6zM5 8.2v2.6a.9.9 0 0 0 1.8 0V8.5z"
    />
  </Svg>
);
