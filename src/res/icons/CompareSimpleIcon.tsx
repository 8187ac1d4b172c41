/*
 * Draws a split square in the caller's `color`: holes from 54 to 138 and from 162 to 246 leave a
 * middle bar 24 units wide.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export const CompareSimpleIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 300 300" {...props}>
    <Path
      fill="currentColor"
      fillRule="evenodd"
      d="M66 30h168a36 36 0 0 1 36 36v168a36 36 0 0 1-36 36H66a36 36 0 0 1-36-36V66a36 36 0 0 1 36-36zm2 24a14 14 0 0 0-14 14v164a14 14 0 0 0 14 14h70V54zm94 0v192h70a14 14 0 0 0 14-14V68a14 14 0 0 0-14-14z"
    />
  </Svg>
);
