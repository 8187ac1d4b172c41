import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import {
  buttonsOnly,
  close,
  closeButtonAtLeft,
  coversScreen,
  none,
  plain,
  seeThrough,
  submitButton,
} from '@/navigation/headers';
import {
  type HeaderOptions,
  nestedStack,
  type RouteEntry,
  type Routes,
  type ScreenProps,
} from '@/navigation/route';
import { CloseNavButton } from '@/ui/header/CloseNavButton';
import { PelmontExactMatchScreen } from './exactMatch/PelmontExactMatchPage';
import { VostrelScreen } from './guarantee/VostrelScreen';
import type { SampleOptionParams } from './sampleRequest/SampleOption';
import { SampleReqOptionSelectScreen } from './sampleRequest/SampleReqOptionSelectScreen';
import { SampleReqScreen } from './sampleRequest/SampleReqScreen';
import { POStoreFinder } from './stores/POStoreFinder';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ChromaChecker: NavigatorScreenParams<{ ChromaChecker: undefined }> | undefined;
    PelmontExactMatch: StackOf<'PelmontExactMatchMain'>;
    PelmontExactMatchMain: { wrapper: ColorWrapper };
    POStoreFinder: undefined;
    WallPainter: UnsettledParams;
    Vostrel: { wrapper: ColorWrapper };
    PalVostrel: { paletteItem: PaletteItem };
    SampleRequest: { wrappers: ColorWrapper[] };
    PalSampleRequest: { wrappers: ColorWrapper[] };
    SampleRequestOptionSelector: SampleOptionParams;
  }
}

/** Opened from a folder these are the first page of their stack, which has no way back of its own. */
const closeWhenFirst = ({ navigation, route }: Required<ScreenProps>): HeaderOptions =>
  navigation.getState().routes[0].key === route.key ? closeButtonAtLeft : {};

const vostrel: RouteEntry = {
  screen: VostrelScreen,
  options: plain('Vostrel® Guarantee', closeWhenFirst),
};
const sampleRequest: RouteEntry = {
  screen: SampleReqScreen,
  options: plain('Request Sample', (props) => ({
    ...closeWhenFirst(props),
    ...submitButton('handleSampleReqSubmit')(props),
  })),
};
const sampleRequestOptions: Routes = {
  SampleRequestOptionSelector: { screen: SampleReqOptionSelectScreen, options: plain('Select') },
};

/** Stand above the detail page of a steel. */
export const steelRoutes: Routes = {
  Vostrel: vostrel,
  SampleRequest: sampleRequest,
  ...sampleRequestOptions,
};
/** The same above a saved one. */
export const savedSteelRoutes: Routes = {
  PalVostrel: vostrel,
  PalSampleRequest: sampleRequest,
  ...sampleRequestOptions,
};

/** Features of single editions, with outside services behind them. */
export const partnerRoutes: Routes = {
  ChromaChecker: {
    screen: nestedStack({
      ChromaChecker: { screen: coming('ChromaChecker'), options: close('ChromaChecker') },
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
  POStoreFinder: { screen: POStoreFinder, options: close(() => strings.page_titles.store_locator) },
  WallPainter: {
    screen: coming('WallPainter'),
    options: plain('', (props) => ({
      ...coversScreen,
      ...buttonsOnly,
      headerTintColor: '#FFFFFF',
      headerLeft: ({ tintColor = '#FFFFFF' }) => (
        <CloseNavButton tintColor={tintColor} onPress={() => props.navigation.goBack()} />
      ),
    })),
  },
};
