/*
 * Draws a bin in the caller's `color`; the second slot is placed relative to the first, at 113 +
 * 52 = 165, so moving the first moves both.
 */
import Svg, { G, Path, type SvgProps } from 'react-native-svg';

export const DeleteBinIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 300 300" {...props}>
    <G fill="currentColor" fillRule="evenodd">
      <Path d="M112 24h76a18 18 0 0 1 18 18v18h42a12 12 0 0 1 0 24H52a12 12 0 0 1 0-24h42V42a18 18 0 0 1 18-18zm6 24v12h64V48z" />
      <Path d="M62 100h176l-11 150a28 28 0 0 1-28 26h-98a28 28 0 0 1-28-26zm51 40v86a11 11 0 0 0 22 0v-86a11 11 0 0 0-22 0zm52 0v86a11 11 0 0 0 22 0v-86a11 11 0 0 0-22 0z" />
    </G>
  </Svg>
);
