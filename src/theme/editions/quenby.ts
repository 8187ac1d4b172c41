/*
 * Builds the record of a light edition with blue as its accent. The local `colors` fills the
 * shared light pattern and then lays blue over the banner, the active tab and the dark ground.
 */
import { Brands } from '@/res/Images';
import { buildLightTheme } from '../colors/buildLightTheme';
import { role } from '../colors/role';
import { partnerSettings } from '../partnerSettings';
import { ShowCurvesMode } from '../Theme';
import type { ThemeColors } from '../ThemeColors';
import type { Edition } from './Edition';

function colors(): ThemeColors {
  const white = '#FFFFFF';
  const almostWhite = '#EDEDED';
  const lightGrey = '#BCBCBC';
  const grey = '#565A5C';
  const blue = '#1B429A';
  // Grey is passed for black too, so wherever the pattern uses black this edition shows #565A5C.
  const pattern = buildLightTheme({ white, almostWhite, lightGrey, grey, black: grey, accent: blue });
  // The arguments of `role` are plain strings told apart by position alone: background, content,
  // subtle, important, border. The compiler would not notice two of them swapped.
  return {
    ...pattern,
    banner: { background: blue },
    navigation: { ...pattern.navigation, activeTintColor: blue },
    darkBackground: role(blue, white, lightGrey, white, lightGrey),
  };
}

/**
 * 'brantix' is both allowed and hidden on the connection screen, so the two lists have to be read
 * together.
 */
export const quenby = (): Edition => ({
  colors: colors(),
  images: { bannerLogo: Brands.quenby.banner },
  options: {
    allowedHardware: ['zephor', 'brantix', 'color_zephor_pro', 'color_zephor_2', 'color_zephor_3'],
    defaultHardware: 'zephor',
    hiddenHardwareOnConnectionScreen: ['brantix'],
    deviceNames: {
      zephor: 'Vandrel Match',
      brantix: 'Brantix',
      color_zephor_pro: 'Vandrel Match Pro',
      color_zephor_3: 'Color Zephor 3',
    },
    auth: { allowAnonymousUsers: true },
    productDetails: {
      style: 'modern',
      showCurves: ShowCurvesMode.ShowWhenUsingBrantixDevice,
      hideProductColorValues: true,
    },
    scanDetails: { hideScanValuesAndPreventSaving: { defaultValue: true } },
    showContact: true,
    deepLinking: { domain: partnerSettings.appLinkDomains.quenby },
  },
});
