/*
 * Draws the parts of a job as small squares that wrap onto further lines. A part with a standard
 * is filled with its colour, one without has a dashed edge. Whether the squares can be pressed
 * depends on `onIndexSelected`; without it they are plain views.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { partNames } from '@/qc/records/partNames';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';

export interface MiniMapPart {
  uuid: string;
  name: string;
  hasColorStandardDefinition: boolean;
  /** The color of the standard, once it is known. */
  hex?: string | null;
}

interface QCJobMiniMapProps {
  parts: readonly MiniMapPart[];
  previewSize?: number;
  /**
   * Gets the position in `parts`, not the uuid, so the caller has to look it up in the same list.
   */
  onIndexSelected?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** A square for each part of a job, in the colour of its standard. */
export function QCJobMiniMap({
  parts,
  previewSize = verticalScale(24),
  onIndexSelected,
  style,
}: QCJobMiniMapProps) {
  // Made from the whole list and read by index, so the names have to keep the order of `parts`.
  // Only screen readers meet them, as the squares bear no text.
  const names = partNames(parts);
  return (
    <View style={[styles.row, style]}>
      {parts.map(({ uuid, hex, hasColorStandardDefinition }, index) => {
        // A standard whose colour isn't known yet gets neither fill nor edge: its square keeps its
        // place in the row but shows nothing.
        const look = hasColorStandardDefinition
          ? { backgroundColor: hex ?? undefined }
          : { borderColor: themeProvider.colors.primary.border, ...styles.empty };
        const square = [styles.square, { width: previewSize, height: previewSize }, look];
        return onIndexSelected ? (
          <Pressable
            key={uuid}
            role="button"
            aria-label={names[index]}
            hitSlop={4}
            onPress={() => onIndexSelected(index)}
            style={square}
          />
        ) : (
          <View key={uuid} style={square} />
        );
      })}
    </View>
  );
}

/**
 * The gap of 8 is twice the `hitSlop` of 4, so the touch areas of neighbours meet without
 * overlapping. `box-none` lets presses beside the squares through to what lies beneath.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, width: '100%', pointerEvents: 'box-none' },
  square: { borderRadius: 4 },
  empty: { borderWidth: 1, borderStyle: 'dashed' },
});
