/*
 * Draws a pencil in the caller's `color`, despite its name; its two parts don't overlap and need
 * no fill rule.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export const EditBlackIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 300 300" {...props}>
    <Path
      fill="currentColor"
      d="M36 214L170 80l50 50L86 264H36zM188 62l22-22a22 22 0 0 1 31 0l19 19a22 22 0 0 1 0 31l-22 22z"
    />
  </Svg>
);
