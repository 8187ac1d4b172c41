/*
 * Draws one notation as a round dot centred on its place in the triangle. The outer view does the
 * placing and the stacking, the inner one has the colour and the ring.
 */
import { StyleSheet, View } from 'react-native';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import { themeProvider } from '@/theme/themeManager';
import { ColorNotationComponent } from '../ColorNotationComponent';
import { placeOfNotation, type Triangle } from './geometry';

interface ColorNotationTriangleDotProps {
  size: number;
  triangle: Triangle;
  colorNotation: OrvikColorNotation;
  selected: boolean;
}

/** A notation in its place on the triangle. */
export function ColorNotationTriangleDot({
  size,
  triangle,
  colorNotation,
  selected,
}: ColorNotationTriangleDotProps) {
  // The place is the centre of the dot, so half the size comes off both ways: a dot of 10 at left
  // 150 starts at 145. The selected dot is raised, or a neighbour drawn later could cover its
  // ring.
  const { left, top } = placeOfNotation(triangle, colorNotation);
  return (
    <View style={[styles.place, { left: left - size / 2, top: top - size / 2 }, selected && styles.above]}>
      <ColorNotationComponent
        colorNotation={colorNotation}
        style={[
          { width: size, height: size, borderRadius: size / 2 },
          selected && { borderWidth: 1, borderColor: themeProvider.colors.primary.content },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  above: { zIndex: 1 },
});
