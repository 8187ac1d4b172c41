/*
 * Layers the grid, a dot for each notation and the draggable knob, all measured against one
 * triangle derived from the width. The picker comes last so that it lies on top, and the dots
 * ignore touches. Choices and previews go from the picker straight to the caller's callbacks and
 * come back as props; the only state kept here is whether a drag is going on.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import { ColorNotationComponent } from '../ColorNotationComponent';
import { ColorNotationTriangleDot } from './ColorNotationTriangleDot';
import { ColorTrianglePicker, type NotationCallbacks } from './ColorTrianglePicker';
import { Grid } from './Grid';
import { sideOfWidth, triangleOfWidth } from './geometry';

interface ColorTriangleComponentProps extends NotationCallbacks, ViewProps {
  /** Those of one hue. */
  colorNotations: readonly OrvikColorNotation[];
  selectedColorNotation: OrvikColorNotation;
  selectedPreviewColorNotation?: OrvikColorNotation;
  width: number;
}

/**
 * Of equals the last wins, since best has to be strictly greater to stay: of 40, 70 and 70 it is
 * the second 70. An empty list gives undefined.
 */
const mostChromatic = (notations: readonly OrvikColorNotation[]) =>
  notations.reduce<OrvikColorNotation | undefined>(
    (best, notation) => (best && best.orvik.chromaticness > notation.orvik.chromaticness ? best : notation),
    undefined,
  );

/** The notations of a hue between white, black and the full colour, with the knob that chooses one. */
export function ColorTriangleComponent({
  colorNotations,
  selectedColorNotation,
  selectedPreviewColorNotation,
  onSelectColorNotation,
  onSelectPreviewColorNotation,
  onClearPreviewColorNotation,
  width,
  style,
  ...props
}: ColorTriangleComponentProps) {
  const [isInteracting, setInteracting] = useState(false);
  const triangle = triangleOfWidth(width);
  // Its colour marks the chromatic corner. A list with only greys has no chromaticness above 0 and
  // gets no marker.
  const strongest = mostChromatic(colorNotations);
  // While the knob is dragged it shows the preview itself, so the ring stays on the selected
  // notation. Otherwise the ring goes to the preview if there is one.
  const highlighted = (!isInteracting && selectedPreviewColorNotation) || selectedColorNotation;
  return (
    <View pointerEvents="box-none" {...props} style={[{ width, height: sideOfWidth(width) }, style]}>
      <Grid triangle={triangle} />
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        {strongest && strongest.orvik.chromaticness > 0 && (
          <ColorNotationComponent
            colorNotation={strongest}
            style={[styles.marker, { left: triangle.chromatic.left - 6, top: triangle.chromatic.top - 6 }]}
          />
        )}
        {colorNotations.map((notation) => (
          <ColorNotationTriangleDot
            key={notation.orvik.notation}
            size={10}
            triangle={triangle}
            colorNotation={notation}
            selected={notation.orvik.notation === highlighted.orvik.notation}
          />
        ))}
      </View>
      <ColorTrianglePicker
        triangle={triangle}
        colorNotations={colorNotations}
        selectedColorNotation={selectedColorNotation}
        onSelectColorNotation={onSelectColorNotation}
        onSelectPreviewColorNotation={onSelectPreviewColorNotation}
        onClearPreviewColorNotation={onClearPreviewColorNotation}
        onInteractionStart={() => setInteracting(true)}
        onInteractionEnd={() => setInteracting(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  marker: { position: 'absolute', width: 12, height: 12, borderRadius: 6 },
});
