/*
 * Draws a bullseye in fixed white: circles of radius 23, 19.5, 14.5, 11 and 5 about one centre
 * turn filled and empty by even-odd.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export const ToleranceIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 50 50" {...props}>
    <Path
      fill="#fff"
      fillRule="evenodd"
      d="M25 2a23 23 0 1 0 0 46 23 23 0 0 0 0-46zm0 3.5a19.5 19.5 0 1 1 0 39 19.5 19.5 0 0 1 0-39zM25 10.5a14.5 14.5 0 1 0 0 29 14.5 14.5 0 0 0 0-29zm0 3.5a11 11 0 1 1 0 22 11 11 0 0 1 0-22zM25 20a5 5 0 1 0 0 10 5 5 0 0 0 0-10z"
    />
  </Svg>
);
