import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Fade } from '../Fade';
import { useSharedTextSize } from '../text/useSharedTextSize';
import { useRoomBelow } from '../useRoomBelow';
import { useRoomAboveKeyboard } from './barRoom';
import { FloatingButton, type FloatingButtonProps } from './FloatingButton';

interface FloatingActionBarProps {
  buttons?: Omit<FloatingButtonProps, 'style' | 'labelSize'>[];
  /** Drawn in place of the buttons. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** No tab bar lies below the screen. */
  noTabBar?: boolean;
  vertical?: boolean;
}

/**
 * Large buttons that float above the bottom of a screen, where the page fades out behind them. On pages with a long list
 * it comes before the list: who uses a keyboard or a screen reader would have to go through all rows first.
 */
export function FloatingActionBar({
  buttons = [],
  children,
  style,
  noTabBar = false,
  vertical = false,
}: FloatingActionBarProps) {
  const labelSize = useSharedTextSize(
    themeProvider.textSizes.large,
    buttons.map(({ label }) => label),
  );
  const shared = {
    labelSize,
    style: vertical ? styles.fullWidth : buttons.length <= 3 && styles.share,
  };
  const paddingBottom = useRoomBelow(verticalScale(noTabBar ? 40 : 16));
  const { isAboveKeyboard, onLayout } = useRoomAboveKeyboard();
  return (
    <View
      pointerEvents="box-none"
      onLayout={onLayout}
      style={[styles.bar, { paddingBottom }, isAboveKeyboard && styles.aboveKeyboard]}
    >
      <Fade />
      <View pointerEvents="box-none" style={[styles.buttons, vertical ? styles.column : styles.row, style]}>
        {children ||
          buttons.map((button, index) => (
            // A bar's buttons keep their places; labels change while they work.
            // biome-ignore lint/suspicious/noArrayIndexKey: see above
            <FloatingButton key={index} {...button} {...shared} />
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', zIndex: 1, left: 0, right: 0, bottom: 0, paddingTop: verticalScale(24) },
  aboveKeyboard: { paddingTop: verticalScale(8), paddingBottom: verticalScale(8) },
  buttons: { marginHorizontal: '10%', alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', gap: scale(6) },
  column: { flexDirection: 'column', gap: verticalScale(12) },
  share: { flex: 1, paddingHorizontal: scale(8) },
  fullWidth: { width: '100%' },
});
