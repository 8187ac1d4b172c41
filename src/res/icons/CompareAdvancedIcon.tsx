/*
 * Draws a framed triangle in the caller's `color`; the even-odd rule empties the inner square and
 * inner triangle, which leaves outlines instead of solid shapes.
 */
import Svg, { G, Path, type SvgProps } from 'react-native-svg';

export const CompareAdvancedIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 300 300" {...props}>
    <G fill="currentColor" fillRule="evenodd">
      <Path d="M66 30h168a36 36 0 0 1 36 36v168a36 36 0 0 1-36 36H66a36 36 0 0 1-36-36V66a36 36 0 0 1 36-36zm2 24a14 14 0 0 0-14 14v164a14 14 0 0 0 14 14h164a14 14 0 0 0 14-14V68a14 14 0 0 0-14-14z" />
      <Path d="M150 80l76 134H74zm0 41l-41 72h82z" />
    </G>
  </Svg>
);
