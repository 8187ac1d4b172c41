/*
 * Builds the record of a dark edition for two devices. Its colors come from the shared definitions
 * without any change, by the same call that quillet makes, and a test holds the two equal.
 */
import { settings } from '@/platform/settings';
import { Features } from '@/res/Images';
import { brantixColorDefs } from '../brantixColorDefs';
import { quilletThemeColorsWithDefs } from '../colors/quilletThemeColorsWithDefs';
import { partnerSettings } from '../partnerSettings';
import { ShowCurvesMode } from '../Theme';
import type { Edition } from './Edition';

/**
 * A color changed in `brantixColorDefs` reaches the other editions built from it as well. To give
 * this one a color of its own, pass a changed copy, as colorZephor does with its gold.
 */
export const kestrin = (): Edition => ({
  colors: quilletThemeColorsWithDefs(brantixColorDefs),
  images: { bannerLogo: Features.kestrin.veldmarkRectWhite },
  options: {
    allowedHardware: ['brantix', 'zephor'],
    defaultHardware: 'zephor',
    deviceNames: { brantix: 'Brantix 1', zephor: 'Color Zephor', color_zephor_pro: 'Color Zephor Pro' },
    auth: { allowAnonymousUsers: true },
    skipLegacyImport: true,
    productDetails: {
      style: 'modern',
      showCurves: ShowCurvesMode.ShowWhenUsingBrantixDevice,
      hideProductColorValues: true,
      coordinatingColorsTabStyle: 'orvik',
    },
    scanDetails: {
      hideScanValuesAndPreventSaving: { defaultValue: true, preventChangingInSettings: true },
    },
    showContact: true,
    deepLinking: { domain: partnerSettings.appLinkDomains.kestrin },
    oneSignalAppId: settings.push.appIds.kestrin,
  },
});
