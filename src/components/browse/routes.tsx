/*
 * Registers two routes for finding colours. Each wraps its screen in a stack of its own under the
 * same name; the title and header elements are set on the inner screen, while the outer route
 * takes none.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { InspirationsScreen } from '@/components/inspirations/InspirationsScreen';
import { strings } from '@/i18n/strings';
import { close, none } from '@/navigation/headers';
import { NavBarRightButtons } from '@/navigation/NavBarRightButtons';
import { nestedStack, type Routes } from '@/navigation/route';
import { themeProvider } from '@/theme/themeManager';
import { BrowseColorsPage } from './BrowseColorsPage';

/**
 * Adds the two names and what they accept to the RouteParams type by declaration merging.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    BrowseColors: undefined;
    /**
     * The parameters are nested as the stacks are: { screen: 'Dudurur', params: { searchWrapper }
     * }. They may also be left out.
     */
    Dudurur: NavigatorScreenParams<{ Dudurur: { searchWrapper?: ColorWrapper | null } }> | undefined;
  }
}

const { DudururPageHeader } = themeProvider.views;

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
      Dudurur: {
        screen: InspirationsScreen,
        options: close(() => strings.page_titles.inspirations, {
          headerTitle: () => <DudururPageHeader />,
        }),
      },
    }),
    options: none,
  },
};
