/*
 * Fills the screen with one background color and centers a logo and a spinner on it, lifted by 15%
 * of the window height.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { contrastingHex } from '@/color/contrastingHex';
import { colorDefs } from '@/theme/colors/pelmontColors';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { BannerLogo } from '@/ui/BannerLogo';

/**
 * The order decides: the Pelmont check wins over the option, and the option over the
 * subscription's color. Undefined comes back when the subscription sets none, and the screen then
 * paints the theme's primary background.
 */
function splashColor(): string | undefined {
  if (themeManager.isPelmont) return colorDefs.black;
  if (themeProvider.options.hidePackageBanners) return themeProvider.colors.primary.background;
  return CurrentUser.active_subscription?.theme?.colors?.splashBackgroundColor;
}

/** The edition's splash: shown until it is known where the app goes. */
export function BannerScreen() {
  // The hook follows rotation and resizing; on a window 800 high the logo gets 320 and the group
  // sits 120 higher.
  const { height } = useWindowDimensions();
  const color = splashColor();
  return (
    <View style={[styles.screen, { backgroundColor: color ?? themeProvider.colors.primary.background }]}>
      <View style={[styles.center, { bottom: height * 0.15 }]}>
        <BannerLogo style={{ width: '75%', height: height * 0.4 }} />
        <ActivityIndicator color={contrastingHex(color)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center' },
  center: { alignItems: 'center', width: '100%' },
});
