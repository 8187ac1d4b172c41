/*
 * Draws the band at the bottom of the painter: the current color on top, and below it the buttons
 * for photo, undo, share and save. It keeps no state; the parent says what is enabled and handles
 * each press. The band reaches under the bottom inset, while its content stays above it.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';

interface WallPainterToolbarProps {
  /**
   * When missing, the chip gets a dashed border and the text says that no color is selected.
   */
  activeColor?: string;
  /**
   * Missing or empty, it gives way to the hex value: '#4A90D9' without a name reads '#4A90D9'.
   */
  colorName?: string;
  canUndo: boolean;
  /**
   * Enables sharing and saving. The screen passes the same value as for `canUndo`.
   */
  hasMask: boolean;
  onColorChipPress: () => void;
  onPickPhoto: () => void;
  onUndo: () => void;
  onShare: () => void;
  onSave: () => void;
}

export function WallPainterToolbar({
  activeColor,
  colorName,
  canUndo,
  hasMask,
  onColorChipPress,
  onPickPhoto,
  onUndo,
  onShare,
  onSave,
}: WallPainterToolbarProps) {
  // Added to the padding and not to the position, so the dark ground fills the inset as well.
  const { bottom } = useSafeAreaInsets();
  const { no_color_selected, photo, undo, share, save_short } = strings.wall_painter;
  return (
    <View style={[styles.band, { paddingBottom: bottom + verticalScale(8) }]}>
      <TouchableOpacity accessibilityRole="button" onPress={onColorChipPress} style={styles.color}>
        <View style={[styles.chip, activeColor ? { backgroundColor: activeColor } : styles.noColor]} />
        <Text large numberOfLines={1} color="#FFFFFF" style={styles.name}>
          {activeColor ? colorName || activeColor : no_color_selected}
        </Text>
      </TouchableOpacity>
      <View style={styles.buttons}>
        <ToolbarButton label={photo} onPress={onPickPhoto} />
        <ToolbarButton label={undo} onPress={onUndo} disabled={!canUndo} />
        <ToolbarButton label={share} onPress={onShare} disabled={!hasMask} />
        <ToolbarButton label={save_short} onPress={onSave} disabled={!hasMask} />
      </View>
    </View>
  );
}

interface ToolbarButtonProps {
  label: string;
  onPress: () => void;
  /**
   * Blocks presses and fades the label; a button is enabled when this is left out.
   */
  disabled?: boolean;
}

/**
 * The four share the row equally through `flex: 1`, so a long label is cut to one line and doesn't
 * push the others.
 */
const ToolbarButton = ({ label, onPress, disabled = false }: ToolbarButtonProps) => (
  <TouchableOpacity accessibilityRole="button" disabled={disabled} onPress={onPress} style={styles.button}>
    <Text medium fontWeight="600" numberOfLines={1} color={disabled ? '#FFFFFF4D' : '#FFFFFF'}>
      {label}
    </Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: verticalScale(8),
    paddingHorizontal: scale(16),
    backgroundColor: '#000000B3',
  },
  color: { flexDirection: 'row', alignItems: 'center', gap: scale(10), minHeight: 48 },
  chip: { width: 32, height: 32, borderRadius: 16, borderWidth: 2, borderColor: '#FFFFFF' },
  noColor: { borderStyle: 'dashed' },
  name: { flex: 1 },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
