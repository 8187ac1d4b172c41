/*
 * Draws an ink bottle in fixed black; by even-odd the window inside the bottle is empty and the
 * drop inside the window is filled again.
 */
import Svg, { G, Path, type SvgProps } from 'react-native-svg';

export const InkRoomIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 50 50" {...props}>
    <G fill="#000" fillRule="evenodd" opacity={0.6}>
      <Path d="M18 3h14a2 2 0 0 1 2 2v6H16V5a2 2 0 0 1 2-2z" />
      <Path d="M17 13h16v4c5.4 1.5 9 5 9 10v15a5 5 0 0 1-5 5H13a5 5 0 0 1-5-5V27c0-5 3.6-8.5 9-10zm-5.5 13v15h27V26zM25 27.5c2.5 3 4 5 4 7a4 4 0 0 1-8 0c0-2 1.5-4 4-7z" />
    </G>
  </Svg>
);
