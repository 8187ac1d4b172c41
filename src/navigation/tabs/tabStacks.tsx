/*
 * Builds the stacks that lie behind the tabs, and the one of the edition without tabs. Their first
 * pages share one header scheme: the menu options, a themed title and, where asked for, the search
 * button. The title components come from the theme, so an edition can change them without touching
 * the stacks.
 */
import type { ComponentType } from 'react';
import { themeProvider } from '@/theme/themeManager';
import { DefaultNavOptsWithMenu } from '../headerOptions';
import { SearchNavBarIcon } from '../menu/SearchNavBarIcon';
import { ComingPage, coming } from '../routes/ComingPage';
import { nestedStack, type RouteEntry } from '../routes/route';
import { useInitialAppLinkURL } from '../useInitialAppLinkURL';

const { MatchPageHeader, ComparePageHeader, PalettesPageHeader } = themeProvider.views;

/**
 * Spread last, so title and right side replace those of the menu options; without search,
 * `headerRight` is cleared.
 */
const withMenu =
  (Title: ComponentType, hasSearch = false): RouteEntry['options'] =>
  (props) => ({
    ...DefaultNavOptsWithMenu(props),
    headerTitle: () => <Title />,
    headerRight: hasSearch ? () => <SearchNavBarIcon /> : undefined,
  });

/** The first page of a signed-in user. */
function ColorMatchPage() {
  // Called here so that it runs when this page is mounted.
  useInitialAppLinkURL();
  return <ComingPage text="Here you will scan a colour and see the closest paints." />;
}

export const ColorMatchStack = nestedStack({
  Match: {
    screen: ColorMatchPage,
    options: withMenu(MatchPageHeader, true),
  },
});

/**
 * One entry for two stacks, named `Compare` in one and `Inspect` in the other.
 */
const compare: RouteEntry = {
  screen: coming('Here you will compare two colours.'),
  options: withMenu(ComparePageHeader),
};

/** With quality control beside the comparison. */
export const CompareStackNavigator = nestedStack({
  Compare: compare,
  QualityControl: {
    screen: coming('Your quality-control jobs will stand here.'),
    options: withMenu(ComparePageHeader),
  },
});

export const InspectStackNavigator = nestedStack({ Inspect: compare });

export const PalettesStack = nestedStack({
  Palettes: {
    screen: coming('The folders with your saved colours will stand here.'),
    options: withMenu(PalettesPageHeader, true),
  },
});

/** This edition has no tabs, only its quick scan. */
export const DaxmoorStack = nestedStack({
  Daxmoor: {
    screen: coming('Here you will scan a colour and search with it.'),
    options: withMenu(MatchPageHeader),
  },
});
