/*
 * Draws a target in fixed white; the four ticks have their own path, because even-odd would empty
 * the places where they cross the ring.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export const ScanIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 50 50" {...props}>
    <Path
      fill="#fff"
      fillRule="evenodd"
      d="M25 8a17 17 0 1 0 0 34 17 17 0 0 0 0-34zm0 3.5a13.5 13.5 0 1 1 0 27 13.5 13.5 0 0 1 0-27zM25 21a4 4 0 1 0 0 8 4 4 0 0 0 0-8z"
    />
    <Path
      fill="#fff"
      fillRule="evenodd"
      d="M23.25 0h3.5v14h-3.5zM23.25 36h3.5v14h-3.5zM0 23.25h14v3.5H0zM36 23.25h14v3.5H36z"
    />
  </Svg>
);
