/*
 * Registers the comparison screens with the navigation and decides what header each gets. Two
 * nested stacks hold the comparison and the inspection, and a table of routes adds the details, a
 * modal comparison and the disclaimers. Theme flags select the header options once, when the
 * module loads.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { strings } from '@/i18n/strings';
import { close, none, opaque, withMenu } from '@/navigation/headers';
import { NavBarRightButtons } from '@/navigation/NavBarRightButtons';
import type { StackOf } from '@/navigation/RouteParams';
import { type HeaderOptions, nestedStack, type OptionsOf, type Routes } from '@/navigation/route';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ComparePage } from './ComparePage';
import { CompareDetailPage } from './detail/CompareDetailPage';
import { Disclaimers } from './disclaimers/Disclaimers';
import { InspectComparePage } from './inspect/InspectComparePage';

/**
 * Merges these names into the app-wide route types. A route marked undefined takes no parameters,
 * and Compare takes those of a stack around QuickCompare.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    QuickCompare: undefined;
    Compare: StackOf<'QuickCompare'>;
    Inspect: undefined;
    CompareDetails: undefined;
    InspectModal: undefined;
    MirvoDisclaimers: undefined;
  }
}

const { ComparePageHeader } = themeProvider.views;

/** Without an account of their own, users have no comparison to do anything with. */
const menuButton = (): HeaderOptions =>
  CurrentUser.isAnonymous ? {} : { headerRight: () => <NavBarRightButtons menu /> };

/** Where quality control stands beside the comparison, the pills of both take the place of the header. */
const compareOptions: OptionsOf = themeManager.shouldEnableQCFeatures
  ? none
  : (props) => ({ ...withMenu(ComparePageHeader)(props), ...menuButton() });

/**
 * The menu button is worked out whenever the options are evaluated, so a change of account can
 * show there, unlike the choice of header.
 */
export const CompareInnerStack = nestedStack({
  QuickCompare: {
    // The inset goes with the header: where the quality control flag removes the header, the page
    // gets no inset either.
    screen: () => <ComparePage withHeaderInset={!themeManager.shouldEnableQCFeatures} />,
    options: compareOptions,
  },
});

/** The page puts a button of its own there where the edition has no menu. */
const inspectButtons: HeaderOptions =
  themeProvider.options.comparePage?.detail_style === 'menu'
    ? { headerRight: () => <NavBarRightButtons menu /> }
    : {};

/**
 * Unlike the comparison, the button here depends on the detail style of the edition and not on the
 * account.
 */
export const InspectStackNavigator = nestedStack({
  Inspect: {
    screen: InspectComparePage,
    options: themeManager.shouldEnableQCFeatures ? none : withMenu(ComparePageHeader, inspectButtons),
  },
});

export const compareRoutes: Routes = {
  CompareDetails: {
    screen: CompareDetailPage,
    options: close(
      () => strings.products.details_section_header,
      opaque(themeProvider.colors.card.background),
    ),
  },
  InspectModal: {
    // Shows the same page as QuickCompare, not the inspection page. The inset is off whatever the
    // edition.
    screen: () => <ComparePage withHeaderInset={false} />,
    options: close('Compare', () => ({
      ...opaque(),
      // Spread order matters: the title and the menu button come after the opaque options and win
      // over equal keys in them.
      headerTitle: () => <ComparePageHeader />,
      ...menuButton(),
    })),
  },
  MirvoDisclaimers: { screen: Disclaimers, options: close('Important Disclaimers') },
};
