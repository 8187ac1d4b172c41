/*
 * Draws a pen nib under a handle bar in fixed black at 60 percent, so a `color` from the caller
 * has no effect on it.
 */
import Svg, { G, Path, type SvgProps } from 'react-native-svg';

export const DesignerIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 50 50" {...props}>
    <G fill="#000" fillRule="evenodd" opacity={0.6}>
      <Path d="M21 3h8v3.2h10.7a2.8 2.8 0 1 1 0 1.6H29V11h-8V7.8H10.3a2.8 2.8 0 1 1 0-1.6H21z" />
      <Path d="M25 14l9.5 15.5c-.4 3.9-1.8 7.4-3.8 10.5H19.3c-2-3.1-3.4-6.6-3.8-10.5zm-.8 7v8.3a3 3 0 1 0 1.6 0V21zM19 42.5h12v5H19z" />
    </G>
  </Svg>
);
