/*
 * Defines the tabs of the bar that floats over the match page and filters them by what the account
 * holds. Which tabs an edition has is settled once, when the module loads; the hook then drops, on
 * each render, those whose package the user lacks. Without library tabs in the theme options,
 * there are no routes and the hook returns null, which callers must expect.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { findPackage } from '@/account/packageChoice';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import { Icons } from '@/res/Images';
import { ORVIK_BRANTIX_PACKAGE, ralPackageId } from '@/search/filters/libraryFilterSets';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { getPillBarHeight } from '@/ui/PillBar';
import type { PillRoute } from '@/ui/PillButton';

export interface FloatingTabRoute extends PillRoute {
  key: SearchResultTabKeys;
}

/**
 * Returns a renderer that waits for its colour. The styles at the end of the module don't exist
 * yet when the routes are built, so they may be read only inside the renderer, when it is called.
 */
const picture = (source: ImageSourcePropType) => (color: string) => (
  <Image source={source} tintColor={color} resizeMode="contain" style={styles.icon} />
);

const swatches = (color: string) => (
  <MaterialCommunityIcons
    name="palette-swatch-variant"
    size={verticalScale(10)}
    color={color}
    style={styles.glyph}
  />
);

const star = (color: string) => (
  <FontAwesome name="star" size={verticalScale(10)} color={color} style={styles.glyph} />
);

/**
 * Four tabs in display order; the last one depends on the edition, so Orvik and RAL never appear
 * together.
 */
const routesOf = (): FloatingTabRoute[] => [
  { key: SearchResultTabKeys.scan, title: 'Measure', renderIcon: picture(Icons.brantixLine) },
  { key: SearchResultTabKeys.default, title: 'Match', renderIcon: swatches },
  { key: SearchResultTabKeys.corvane, title: 'Corvane®', renderIcon: star },
  themeManager.isBrantix
    ? { key: SearchResultTabKeys.orvik, title: 'Orvik', renderIcon: star }
    : { key: SearchResultTabKeys.ral, title: 'RAL', renderIcon: star },
];

/** Whether a bar that floats over the match page chooses between libraries. */
export const hasFloatingTabBar = themeProvider.options.enableLibraryTabs ?? false;

/**
 * Built once for the life of the app, so a change of the option afterwards has no effect here.
 */
const routes = hasFloatingTabBar ? routesOf() : undefined;

/** These tabs search packages of their own, which an account can lack. */
const packageOf: Partial<Record<SearchResultTabKeys, number>> = {
  [SearchResultTabKeys.ral]: ralPackageId(),
  [SearchResultTabKeys.orvik]: ORVIK_BRANTIX_PACKAGE.package_id,
};

/**
 * Both hooks run even without a floating bar, to keep their order the same on each render.
 */
export function useFloatingTabBar() {
  const { top } = useSafeAreaInsets();
  const { subscriptions } = useCurrentUser();
  // A tab without an entry in packageOf is offered to everyone, such as scan or default. RAL and
  // Orvik stay only if findPackage finds their package among the subscriptions.
  const isOffered = ({ key }: FloatingTabRoute) => {
    const packageId = packageOf[key];
    return packageId === undefined || findPackage(subscriptions, packageId) !== undefined;
  };
  return routes ? { routes: routes.filter(isOffered), topPadding: getPillBarHeight(top) } : null;
}

const styles = StyleSheet.create({
  icon: { width: verticalScale(10), height: verticalScale(10), marginRight: scale(3) },
  glyph: { marginRight: scale(3) },
});
