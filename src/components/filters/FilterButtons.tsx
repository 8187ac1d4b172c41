/*
 * Pins one or two round-ended buttons over the bottom of a filters page, drawn on top of a fade.
 * The page supplies the handlers and the busy state; nothing is kept here. The bar view takes no
 * touches itself, only its children can, so it doesn't block the list as a whole.
 */
import { type ColorValue, Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Fade } from '@/ui/Fade';
import { Text } from '@/ui/text/Text';
import { useRoomBelow } from '@/ui/useRoomBelow';

interface FilterButtonsProps {
  /**
   * Without it the clear button is left out, and the other stands alone.
   */
  handleReset?: () => void;
  /**
   * Swaps the clear button's label for a spinner and blocks it; the results button can still be
   * pressed.
   */
  isResetting?: boolean;
  handleApply: () => void;
}

/** At the bottom of a filters page, whose list runs out below it. */
export function FilterButtons({ handleReset, isResetting, handleApply }: FilterButtonsProps) {
  const { primaryButton, secondaryButton } = themeProvider.colors;
  const paddingBottom = useRoomBelow(verticalScale(28));
  return (
    <View pointerEvents="box-none" style={[styles.bar, { paddingBottom }]}>
      <Fade />
      <View style={styles.row}>
        {handleReset && (
          <PillButton
            colors={secondaryButton}
            label={strings.buttons.clear}
            isBusy={isResetting}
            onPress={handleReset}
          />
        )}
        <PillButton colors={primaryButton} label={strings.buttons.show_results} onPress={handleApply} />
      </View>
    </View>
  );
}

interface PillButtonProps {
  colors: { background: string; content: ColorValue };
  label: string;
  isBusy?: boolean;
  onPress: () => void;
}

const PillButton = ({ colors: { background, content }, label, isBusy, onPress }: PillButtonProps) => (
  <Pressable
    accessibilityRole="button"
    disabled={isBusy}
    onPress={onPress}
    style={[styles.button, { backgroundColor: background }]}
  >
    {isBusy ? (
      <ActivityIndicator color={content} />
    ) : (
      <Text bold textSize={scale(14)} color={content}>
        {label}
      </Text>
    )}
  </Pressable>
);

/**
 * Two buttons share the row evenly through flex; a lone one would fill it, so maxWidth stops it at
 * three quarters. The radius is half the height, 22 of 44, which makes the ends half circles.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: verticalScale(36),
  },
  row: { flexDirection: 'row', justifyContent: 'center', gap: scale(12), paddingHorizontal: scale(20) },
  button: {
    flex: 1,
    maxWidth: '75%',
    height: verticalScale(44),
    borderRadius: verticalScale(22),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
