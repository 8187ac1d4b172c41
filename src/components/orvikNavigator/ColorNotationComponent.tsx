/*
 * Paints a notation's colour over the caller's style: the later entry of a style array wins, so a
 * backgroundColor in style shows only while there is no notation.
 */
import { View, type ViewProps } from 'react-native';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import { colorNotationToStyleString } from '@/color-science/orvik/orvikDisplayColor';

interface ColorNotationComponentProps extends ViewProps {
  colorNotation?: OrvikColorNotation;
}

/** A view in the colour of a notation. */
export const ColorNotationComponent = ({ colorNotation, style, ...props }: ColorNotationComponentProps) => (
  <View
    {...props}
    style={[style, colorNotation && { backgroundColor: colorNotationToStyleString(colorNotation) }]}
  />
);
