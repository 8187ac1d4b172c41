/*
 * Registers the match page and the quick scan page as two navigation stacks, and chooses the
 * header of the match page by edition and platform. That choice is made once, when the module
 * loads. A floating tab bar takes precedence and hides the header, then comes a layout of its own
 * for isPelmont on Android, and otherwise the usual header with a menu.
 */
import { View } from 'react-native';
import type { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { Scan } from '@/color/Scan';
import { DaxmoorScanPage } from '@/components/partners/quickScan/DaxmoorScanPage';
import { DefaultNavOptsWithMenu } from '@/navigation/headerOptions';
import { seeThrough, withMenu } from '@/navigation/headers';
import { NavBarRightButtons } from '@/navigation/NavBarRightButtons';
import { nestedStack, type OptionsOf } from '@/navigation/route';
import { host } from '@/platform/host';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ColorMatchScreen } from './ColorMatchScreen';
import { hasFloatingTabBar } from './floatingTabs';

/**
 * Merges these routes into the app-wide parameter types, so that navigating to them is
 * type-checked. Both can be opened without parameters, so the screens must cope with undefined.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Match: { searchWrapper?: ColorWrapper; searchTab?: SearchResultTabKeys } | undefined;
    Daxmoor: { scan?: Scan } | undefined;
  }
}

const { MatchPageHeader } = themeProvider.views;

const rightButtons = { headerRight: () => <NavBarRightButtons matchPageActions /> };

/** Menu and logo stand side by side, where other editions have a title. */
const pelmontAndroid: OptionsOf = (props) => {
  const options = DefaultNavOptsWithMenu(props);
  return {
    ...options,
    ...rightButtons,
    // Renders nothing as the title, because the logo moves to the left side, next to the menu
    // button.
    headerTitle: () => null,
    headerLeft: (left) => (
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        {options.headerLeft?.(left)}
        <View style={{ left: scale(8) }}>
          <MatchPageHeader />
        </View>
      </View>
    ),
  };
};

/**
 * Returns the options function and doesn't call it; pelmontAndroid needs the props that navigation
 * passes in later.
 */
function matchOptions(): OptionsOf {
  if (hasFloatingTabBar) {
    // On ios the text search brings the header, for its search bar.
    return () => ({ ...seeThrough, headerShadowVisible: false, headerShown: false });
  }
  if (themeManager.isPelmont && host.os === 'android') return pelmontAndroid;
  return withMenu(MatchPageHeader, rightButtons);
}

/**
 * Since matchOptions runs here, while the module loads, the theme must be set up before this
 * import.
 */
export const ColorMatchStack = nestedStack({
  Match: { screen: ColorMatchScreen, options: matchOptions() },
});

/** This edition has no tabs, only its quick scan. */
export const DaxmoorStack = nestedStack({
  Daxmoor: { screen: DaxmoorScanPage, options: withMenu(MatchPageHeader) },
});
