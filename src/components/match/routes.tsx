import { ComingPage } from '@/navigation/ComingPage';
import { coming } from '@/navigation/comingPages';
import { searchButton, withMenu } from '@/navigation/headers';
import { nestedStack } from '@/navigation/route';
import { useInitialAppLinkURL } from '@/navigation/useInitialAppLinkURL';
import { themeProvider } from '@/theme/themeManager';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Match: undefined;
    Daxmoor: UnsettledParams;
  }
}

const { MatchPageHeader } = themeProvider.views;

/** The first page of a signed-in user. */
function ColorMatchPage() {
  useInitialAppLinkURL();
  return <ComingPage text="Here you will scan a colour and see the closest paints." />;
}

export const ColorMatchStack = nestedStack({
  Match: { screen: ColorMatchPage, options: withMenu(MatchPageHeader, searchButton) },
});

/** This edition has no tabs, only its quick scan. */
export const DaxmoorStack = nestedStack({
  Daxmoor: { screen: coming('Daxmoor'), options: withMenu(MatchPageHeader) },
});
