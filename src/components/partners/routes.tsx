import type { NavigatorScreenParams } from '@react-navigation/native';
import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import {
  buttonsOnly,
  close,
  coversScreen,
  none,
  plain,
  seeThrough,
  submitButton,
} from '@/navigation/headers';
import { nestedStack, type RouteEntry, type Routes } from '@/navigation/route';
import { CloseNavButton } from '@/ui/header/CloseNavButton';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ChromaChecker: NavigatorScreenParams<{ ChromaChecker: undefined }> | undefined;
    PelmontExactMatch: StackOf<'PelmontExactMatchMain'>;
    PelmontExactMatchMain: UnsettledParams;
    POStoreFinder: undefined;
    WallPainter: UnsettledParams;
    Vostrel: UnsettledParams;
    PalVostrel: UnsettledParams;
    SampleRequest: UnsettledParams;
    PalSampleRequest: UnsettledParams;
    SampleRequestOptionSelector: UnsettledParams;
  }
}

/** Stand above the detail page of a colour. */
export const vostrel: RouteEntry = { screen: coming('Vostrel'), options: plain('Vostrel® Guarantee') };
export const sampleRequest: RouteEntry = {
  screen: coming('SampleRequest'),
  options: plain('Request Sample', submitButton('handleSampleReqSubmit')),
};
export const sampleRequestRoutes: Routes = {
  SampleRequest: sampleRequest,
  SampleRequestOptionSelector: { screen: coming('SampleRequestOptionSelector'), options: plain('Select') },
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
        screen: coming('PelmontExactMatchMain'),
        options: close('Your Custom Color', seeThrough),
      },
    }),
    options: none,
  },
  POStoreFinder: { screen: coming('POStoreFinder'), options: close(() => strings.page_titles.store_locator) },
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
