/*
 * Draws a box on a belt in fixed black; each roller hole starts 14 units after the one before, at
 * 11.5, 25.5 and 39.5, and even-odd empties them.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export const InkManufacturerIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 51 50" {...props}>
    <Path
      fill="#000"
      fillRule="evenodd"
      opacity={0.6}
      d="M12 4h10v10l3.5-2.5L29 14V4h10a2 2 0 0 1 2 2v23a2 2 0 0 1-2 2H12a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2zM10 34h31a7 7 0 0 1 0 14H10a7 7 0 0 1 0-14zm1.5 3.5a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7zm14 0a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7zm14 0a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7z"
    />
  </Svg>
);
