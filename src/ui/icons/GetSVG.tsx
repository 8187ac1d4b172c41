/*
 * Renders an SVG component as a square icon in the navigation color, unless told otherwise.
 */
import type { ComponentType } from 'react';
import type { ColorValue } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { themeProvider } from '@/theme/themeManager';
import { iconSize } from './iconSize';

export interface GetSVGProps {
  src: ComponentType<SvgProps>;
  color?: ColorValue;
  /** Keep the drawing's own color. */
  noTint?: boolean;
  size?: number;
}

export function GetSVG({ src: Drawing, color, noTint = false, size }: GetSVGProps) {
  const side = size || iconSize(18);
  // The tint reaches only those parts of a drawing that use `currentColor`; fixed fills stay as
  // they are.
  const tint = noTint ? undefined : color || themeProvider.colors.navigation.content;
  return <Drawing width={side} height={side} color={tint} />;
}
