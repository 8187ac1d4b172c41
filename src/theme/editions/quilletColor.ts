/*
 * Builds the record of the edition that allows the widest range of devices, in the shared dark
 * colors and with a cloud theme switched on.
 */
import { Brands } from '@/res/Images';
import { brantixColorDefs } from '../brantixColorDefs';
import { quilletThemeColorsWithDefs } from '../colors/quilletThemeColorsWithDefs';
import { partnerSettings } from '../partnerSettings';
import { ShowCurvesMode } from '../Theme';
import type { Edition } from './Edition';

/**
 * Each of the seven allowed devices has a name in `deviceNames`, so a new device needs an entry in
 * both places. There is no `defaultFilters` here, so callers have to cope with its absence, as the
 * tests do with an optional call.
 */
export const quilletColor = (): Edition => ({
  colors: quilletThemeColorsWithDefs(brantixColorDefs),
  images: { bannerLogo: Brands.quillet.logoWhite },
  options: {
    allowedHardware: [
      'brantix',
      'zephor',
      'cz1v2',
      'color_zephor_pro',
      'color_zephor_2',
      'color_zephor_3',
      'brantix_3',
    ],
    defaultHardware: 'zephor',
    deviceNames: {
      brantix: 'Brantix 1',
      zephor: 'Color Zephor',
      cz1v2: 'Color Zephor 1',
      color_zephor_pro: 'Color Zephor Pro',
      color_zephor_2: 'Color Zephor 2',
      color_zephor_3: 'Color Zephor 3',
      brantix_3: 'Brantix 3',
    },
    useCloudTheme: true,
    skipLegacyImport: true,
    productDetails: { showCurves: ShowCurvesMode.ShowWhenUsingBrantixDevice },
    libraryManager: {},
    look: { productsOnPrimaryGround: true },
    showContact: true,
    deepLinking: { domain: partnerSettings.appLinkDomains.quilletColor },
  },
});
