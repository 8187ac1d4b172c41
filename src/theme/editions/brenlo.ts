/*
 * Builds the record for one edition with a light look. The exported function calls `colors` on
 * each run, so every caller gets a fresh object and no state is kept here. The palette goes
 * through the shared light pattern first, and a few spots are then laid over the result.
 */
import { Brands } from '@/res/Images';
import { buildLightTheme } from '../colors/buildLightTheme';
import { ShowCurvesMode } from '../Theme';
import type { ThemeColors } from '../ThemeColors';
import type { Edition } from './Edition';

function colors(): ThemeColors {
  const almostWhite = '#EDEDED';
  const accent = '#406a86';
  const pattern = buildLightTheme({
    white: '#FFFFFF',
    almostWhite,
    lightGrey: '#BCBCBC',
    grey: '#565A5C',
    black: '#000000',
    accent,
  });
  // Later keys win, so the pattern has to be spread first. The two nested roles are spread again
  // because replacing them outright would lose their other colors.
  return {
    ...pattern,
    navigation: { ...pattern.navigation, activeTintColor: accent },
    primaryInput: { ...pattern.primaryInput, border: almostWhite },
  };
}

export const brenlo = (): Edition => ({
  colors: colors(),
  images: { bannerLogo: Brands.brenlo.logo },
  options: {
    allowedHardware: ['zephor', 'color_zephor_pro', 'color_zephor_2', 'color_zephor_3', 'brantix'],
    defaultHardware: 'zephor',
    deviceNames: {
      brantix: 'Brantix 1',
      zephor: 'Color Zephor',
      color_zephor_pro: 'Color Zephor Pro',
      color_zephor_3: 'Color Zephor 3',
    },
    auth: { allowAnonymousUsers: true },
    defaultIlluminant: 'D65',
    defaultObserver: 'TEN_DEGREE',
    onlineOnly: true,
    productDetails: {
      style: 'modern',
      showCurves: ShowCurvesMode.ShowWhenUsingBrantixDevice,
      hideProductColorValues: true,
    },
    scanDetails: { hideScanValuesAndPreventSaving: { defaultValue: true } },
    showContact: true,
  },
});
