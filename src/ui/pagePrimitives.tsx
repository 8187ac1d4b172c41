/*
 * Frames, a card's head strip and dividers for pages, all of them Views that read their theme
 * colours on each render. The caller's style comes after these defaults and wins over them, except
 * for the bottom room in `OuterWrapper`. That component hands its state setter down through
 * `BarRoom`, so that a bar below can report its height.
 */
import { useState } from 'react';
import { type ColorValue, StyleSheet, View, type ViewProps } from 'react-native';
import { host } from '@/platform/host';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { BarRoom } from './buttons/barRoom';
import { useHeaderInset } from './header/useHeaderInset';

/**
 * The top padding of 10% is taken from the parent's width, not its height.
 */
export const Container = ({ style, ...props }: ViewProps) => (
  <View
    {...props}
    style={[styles.container, { backgroundColor: themeProvider.colors.primary.background }, style]}
  />
);

interface CardHeaderProps extends ViewProps {
  /**
   * Pads within the fixed height: of 72, twice 18 go to the padding and 36 stay for the content,
   * before scaling.
   */
  pad?: boolean;
  color?: ColorValue;
}

/** The head strip of a card. */
export const CardHeader = ({ pad, color, style, ...props }: CardHeaderProps) => (
  <View
    {...props}
    style={[
      styles.cardHeader,
      pad && styles.padded,
      { backgroundColor: color || themeProvider.colors.card.background },
      style,
    ]}
  />
);

export const Divider = ({ style, ...props }: ViewProps) => (
  <View
    {...props}
    style={[styles.divider, { backgroundColor: themeProvider.colors.primary.border }, style]}
  />
);

/**
 * Its style replaces the height and colour that `Divider` sets. The appended `44` is an alpha of
 * about 27%, so the theme's colour has to be a hex one with six digits.
 */
export const SubtleDivider = ({ style, ...props }: ViewProps) => (
  <Divider
    {...props}
    style={[{ height: 1, backgroundColor: `${themeProvider.colors.primary.contentSubtle}44` }, style]}
  />
);

interface OuterWrapperProps extends ViewProps {
  padding?: number;
  /** Leave room for the header that lies over the page on iOS. */
  withHeaderInset?: boolean;
}

/** The outer frame of a page. */
export function OuterWrapper({ padding = 0, withHeaderInset, style, ...props }: OuterWrapperProps) {
  // Called on every platform, since hooks have to run in the same order on each render.
  const headerInset = useHeaderInset();
  const [barHeight, setBarHeight] = useState(0);
  // `paddingTop` is more specific than `padding`, so with both set the header's inset counts at
  // the top and the padding at the other sides.
  const frame = {
    // In a browser even a padding of 0 would win over the caller's `paddingHorizontal`.
    ...(padding > 0 && { padding }),
    backgroundColor: themeProvider.colors.primary.background,
    ...(withHeaderInset && host.os === 'ios' && { paddingTop: headerInset }),
  };
  // The bar's height comes after `style` and replaces the caller's `paddingBottom`, so the bar
  // doesn't cover the end of the page. While it is 0, the caller's own value stays.
  return (
    <BarRoom value={setBarHeight}>
      <View
        {...props}
        style={[styles.outerWrapper, frame, style, barHeight > 0 && { paddingBottom: barHeight }]}
      />
    </BarRoom>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', height: '100%', paddingTop: '10%' },
  cardHeader: {
    flexGrow: 0,
    flexShrink: 0,
    height: verticalScale(72),
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  padded: { paddingVertical: verticalScale(18) },
  divider: { width: '100%', height: 2 },
  outerWrapper: { flex: 1, width: '100%' },
});
