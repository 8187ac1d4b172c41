/*
 * Draws a printed page beside a roll in fixed dark grey; picture and text lines are holes, so the
 * background shows through them.
 */
import Svg, { G, Path, type SvgProps } from 'react-native-svg';

export const PressRoomIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 50 50" {...props}>
    <G fill="#232323" fillRule="evenodd" opacity={0.6}>
      <Path d="M4 7h33v32a6 6 0 0 0 1.7 4H9a5 5 0 0 1-5-5zm5 5v4h23v-4zm0 8v10h10V20zm14 0v2.5h9V20zm0 7.5V30h9v-2.5zM9 35v2.5h23V35z" />
      <Path d="M40 14h6v25a3 3 0 0 1-6 0z" />
    </G>
  </Svg>
);
