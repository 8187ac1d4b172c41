import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { close, none } from '@/navigation/headers';
import { NavBarRightButtons } from '@/navigation/NavBarRightButtons';
import { nestedStack, type Routes } from '@/navigation/route';
import { BrowseColorsPage } from './BrowseColorsPage';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    BrowseColors: undefined;
    Dudurur: NavigatorScreenParams<{ Dudurur: { searchWrapper?: ColorWrapper | null } }> | undefined;
  }
}

/** Finding colours without a scan: by family, and in pictures of rooms. */
export const browseRoutes: Routes = {
  BrowseColors: {
    screen: nestedStack({
      BrowseColors: {
        screen: BrowseColorsPage,
        options: close('Browse Colours', { headerRight: () => <NavBarRightButtons matchPageActions /> }),
      },
    }),
    options: none,
  },
  Dudurur: {
    screen: nestedStack({
      Dudurur: { screen: coming('Dudurur'), options: close(() => strings.page_titles.inspirations) },
    }),
    options: none,
  },
};
