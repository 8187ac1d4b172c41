/*
 * Declares the partner screens for the navigator: which component each name opens, what its header
 * shows and which params it takes. The module declaration adds the param types to the shared
 * RouteParams, so names there and keys in the route tables must agree. Header buttons reach into a
 * page through functions that the page has put into its own params.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import {
  buttonsOnly,
  close,
  closeWhenFirst,
  coversScreen,
  none,
  plain,
  seeThrough,
  submitButton,
  textParam,
} from '@/navigation/headers';
import {
  callParam,
  type HeaderOptions,
  nestedStack,
  paramsOf,
  type RouteEntry,
  type Routes,
  type ScreenProps,
} from '@/navigation/route';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { ChromaCheckerMain } from './chromaChecker/ChromaCheckerMain';
import {
  SelectableOptionListScreen,
  type SelectableOptionParams,
} from './chromaChecker/SelectableOptionListScreen';
import { PelmontExactMatchScreen } from './exactMatch/PelmontExactMatchPage';
import { VostrelScreen } from './guarantee/VostrelScreen';
import type { SampleOptionParams } from './sampleRequest/SampleOption';
import { SampleReqOptionSelectScreen } from './sampleRequest/SampleReqOptionSelectScreen';
import { SampleReqScreen } from './sampleRequest/SampleReqScreen';
import { POStoreFinder } from './stores/POStoreFinder';
import { CloseOnPhoto } from './wallPainter/CloseOnPhoto';
import { WallPainterPage } from './wallPainter/WallPainterPage';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ChromaChecker: StackOf<'ChromaCheckerMain'>;
    /** The page sets them itself, for its header. */
    ChromaCheckerMain: { showLogout?: boolean; chromaCheckerLogout?: () => void } | undefined;
    SelectableOptionList: SelectableOptionParams;
    PelmontExactMatch: StackOf<'PelmontExactMatchMain'>;
    PelmontExactMatchMain: { wrapper: ColorWrapper };
    POStoreFinder: undefined;
    /** The color to begin with; `hex` goes first. */
    WallPainter: { hex?: string; paletteItem?: PaletteItem; colorName?: string } | undefined;
    /**
     * Vostrel and PalVostrel open the same screen, which gets a wrapper under the one name and a
     * palette item under the other.
     */
    Vostrel: { wrapper: ColorWrapper };
    PalVostrel: { paletteItem: PaletteItem };
    SampleRequest: { wrappers: ColorWrapper[] };
    PalSampleRequest: { wrappers: ColorWrapper[] };
    /**
     * Holds a callback among its params, so the screen must be opened from running code; a link
     * can't carry one.
     */
    SampleRequestOptionSelector: SampleOptionParams;
  }
}

const vostrel: RouteEntry = {
  screen: VostrelScreen,
  options: plain('Vostrel® Guarantee', closeWhenFirst),
};
/**
 * The name given to submitButton must match the param that SampleForm sets in SampleReqScreen, or
 * the header button has nothing to call. Its options are spread last and win over those of
 * closeWhenFirst where both set the same one.
 */
const sampleRequest: RouteEntry = {
  screen: SampleReqScreen,
  options: plain('Request Sample', (props) => ({
    ...closeWhenFirst(props),
    ...submitButton('handleSampleReqSubmit')(props),
  })),
};

/** Stand above the detail page of a steel. */
export const steelRoutes: Routes = {
  Vostrel: vostrel,
  SampleRequest: sampleRequest,
  SampleRequestOptionSelector: { screen: SampleReqOptionSelectScreen, options: plain('Select') },
};
/** Stand above the page of a saved steel, and above those of steels that go with it. */
export const savedSteelRoutes: Routes = {
  PalVostrel: vostrel,
  PalSampleRequest: sampleRequest,
  ...steelRoutes,
};

/**
 * Shows the button just while the page has set showLogout. The page's own function is looked up by
 * name when the button is pressed, so chromaCheckerLogout has to keep the name declared in
 * ChromaCheckerMain's params.
 */
const logOutButton = (props: ScreenProps): HeaderOptions =>
  paramsOf(props).showLogout
    ? {
        headerRight: () => (
          <NavTextButton right title="Log Out" onPress={() => callParam(props, 'chromaCheckerLogout')} />
        ),
      }
    : {};

/** Features of single editions, with outside services behind them. */
export const partnerRoutes: Routes = {
  ChromaChecker: {
    screen: nestedStack({
      ChromaCheckerMain: { screen: ChromaCheckerMain, options: close('ChromaChecker', logOutButton) },
      SelectableOptionList: {
        screen: SelectableOptionListScreen,
        options: plain(textParam('title', () => '')),
      },
    }),
    options: none,
  },
  PelmontExactMatch: {
    screen: nestedStack({
      PelmontExactMatchMain: {
        screen: PelmontExactMatchScreen,
        options: close('Your Custom Color', seeThrough),
      },
    }),
    options: none,
  },
  POStoreFinder: {
    screen: POStoreFinder,
    options: close(() => strings.page_titles.store_locator, coversScreen),
  },
  WallPainter: {
    screen: WallPainterPage,
    options: plain('', (props) => ({
      ...coversScreen,
      ...buttonsOnly,
      headerStyle: { backgroundColor: 'transparent' },
      headerTintColor: '#FFFFFF',
      statusBarStyle: 'light',
      // Comes after the spread presets, so this button stands even if one of them sets headerLeft.
      headerLeft: () => <CloseOnPhoto onPress={() => props.navigation.goBack()} />,
    })),
  },
};
