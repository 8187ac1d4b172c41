/*
 * Shows the notations without a hue of the wheel as round swatches in wrapping lines and reports
 * the one that is pressed. The cell size follows from the width of the wheel. The same size also
 * gives the height that the wheel sets aside for the row, so a change to the cells moves both.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { pressedState } from '@/ui/pressedState';
import { ColorNotationComponent } from '../ColorNotationComponent';
import { firstHue } from './wheelAngles';

interface NeutralsSelectorProps {
  colorNotations: readonly OrvikColorNotation[];
  selectedColorNotation: OrvikColorNotation;
  onSelectColorNotation(notation: OrvikColorNotation): void;
  /** The width of the wheel above. */
  width: number;
}

const perLine = 10;
/** What the row takes of its width, with its space above. */
export const neutralsHeight = (width: number): number => 2 * cellSize(width) + verticalScale(12);
/**
 * At a width of 400 the row is 360 wide and a cell 34, so ten cells take 340 and fit on a line.
 * The height above counts two such lines, enough for twenty greys.
 */
const cellSize = (width: number) => (0.9 * width) / perLine - 2;

/** The greys, from white to black. */
export function NeutralsSelector({
  colorNotations,
  selectedColorNotation,
  onSelectColorNotation,
  width,
}: NeutralsSelectorProps) {
  const size = cellSize(width);
  // Half the cell, with a radius of half its own size, which makes a circle: a cell of 34 has a
  // swatch of 17 with a radius of 8.5.
  const swatch = { width: size / 2, height: size / 2, borderRadius: size / 4 };
  const neutrals = colorNotations
    .filter(({ orvik }) => orvik.hue < firstHue)
    .toSorted((a, b) => a.orvik.blackness - b.orvik.blackness);
  return (
    <View style={[styles.row, { width: 0.9 * width }]}>
      {neutrals.map((notation) => {
        // Compared by identity, so with a coloured notation selected no grey is marked.
        const isSelected = notation === selectedColorNotation;
        return (
          <Pressable
            key={notation.orvik.notation}
            accessibilityRole="button"
            accessibilityLabel={notation.orvik.notation}
            {...pressedState(isSelected)}
            onPress={() => onSelectColorNotation(notation)}
            style={[
              styles.cell,
              { width: size, height: size, borderColor: themeProvider.colors.primary.content },
              isSelected && styles.selected,
            ]}
          >
            <ColorNotationComponent colorNotation={notation} style={[styles.swatch, swatch]} />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center', marginTop: verticalScale(12) },
  cell: { alignItems: 'center', justifyContent: 'center', padding: 2 },
  selected: { borderWidth: 1 },
  // The page may have the very same grey.
  swatch: { borderWidth: StyleSheet.hairlineWidth, borderColor: '#979797' },
});
