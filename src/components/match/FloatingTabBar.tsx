/*
 * Draws a translucent bar over the top of the page, with the result tabs between a menu button and
 * the device's battery level. It keeps no state: the active tab comes in as a prop, and a press
 * goes out through `onRouteChange`.
 */
import { DrawerActions, useNavigation } from '@react-navigation/native';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { strings } from '@/i18n/strings';
import { DeviceBatteryLevel } from '@/navigation/DeviceBatteryLevel';
import { Icons } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PillBar } from '@/ui/PillBar';
import type { FloatingTabRoute } from './floatingTabs';

interface FloatingTabBarProps {
  routes?: readonly FloatingTabRoute[];
  activeRoute: string;
  onRouteChange: (route: FloatingTabRoute) => void;
}

/** Takes the header's place: side menu, result tabs and the instrument's battery. */
export function FloatingTabBar({ routes, activeRoute, onRouteChange }: FloatingTabBarProps) {
  const { top } = useSafeAreaInsets();
  // Stands after the hook, since hooks have to run at each render. Without routes the menu button
  // and the battery level are left out too.
  if (!routes?.length) return null;
  // `DD` is appended as the alpha value, 221 of 255 or about 87 %. This needs a theme color
  // written as `#RRGGBB`; a short or named one would give an invalid color.
  const backgroundColor = `${themeProvider.colors.primary.background}DD`;
  // The outer view pads the safe area, so its background reaches behind the status bar;
  // `applyTopInset={false}` keeps the inset from being added twice.
  return (
    <View style={[styles.bar, { backgroundColor, paddingTop: top }]}>
      <PillBar
        applyTopInset={false}
        routes={routes}
        activeRoute={activeRoute}
        onRouteChange={onRouteChange}
        leading={<MenuButton />}
        trailing={<DeviceBatteryLevel />}
        trailingFloatRight
      />
    </View>
  );
}

/**
 * Needs a drawer navigator above it to handle the action. At a scale of 1, the slop widens the
 * touch area from 32 to 32 + 2 × 8 = 48.
 */
function MenuButton() {
  const navigation = useNavigation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={strings.common.menu}
      hitSlop={8}
      onPress={() => navigation.dispatch(DrawerActions.toggleDrawer())}
      style={styles.menu}
    >
      <Image
        source={Icons.hamburger}
        tintColor={themeProvider.colors.primary.content}
        resizeMode="contain"
        style={styles.menuIcon}
      />
    </Pressable>
  );
}

/**
 * The absolute position takes the bar out of the layout, and the `zIndex` keeps it above siblings
 * that are drawn after it.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 },
  menu: { width: scale(32), height: scale(32), alignItems: 'center', justifyContent: 'center' },
  menuIcon: { width: scale(20), height: scale(20) },
});
