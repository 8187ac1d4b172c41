/*
 * Builds the record of a light edition whose colors are the shared light pattern as it comes, with
 * no role replaced afterwards.
 */
import { Brands } from '@/res/Images';
import { buildLightTheme } from '../colors/buildLightTheme';
import { ColorMatchRatingStyle, ShowCurvesMode } from '../Theme';
import type { Edition } from './Edition';

/**
 * The palette equals that of Brenlo except for the accent. Illuminant and observer are D50 and
 * TWO_DEGREE, where the other editions that set them use D65 and TEN_DEGREE, so don't copy these
 * two values along with the rest. The logo is kept among the quillet brands.
 */
export const ombrel = (): Edition => ({
  colors: buildLightTheme({
    white: '#FFFFFF',
    almostWhite: '#EDEDED',
    lightGrey: '#BCBCBC',
    grey: '#565A5C',
    black: '#000000',
    accent: '#01392e',
  }),
  images: { bannerLogo: Brands.quillet.ombrelLogoTeal },
  options: {
    allowedHardware: ['zephor', 'color_zephor_2'],
    defaultHardware: 'zephor',
    deviceNames: {
      brantix: 'Brantix 1',
      zephor: 'Color Zephor',
      color_zephor_pro: 'Color Zephor Pro',
      color_zephor_2: 'Color Zephor 2',
    },
    auth: { disableForgotPassword: true, disableAccountCreation: true },
    defaultIlluminant: 'D50',
    defaultObserver: 'TWO_DEGREE',
    onlineOnly: true,
    matchResults: { starRatingStyle: ColorMatchRatingStyle.AccuracyIndicator },
    productDetails: {
      style: 'modern',
      showCurves: ShowCurvesMode.AlwaysHide,
      hideProductColorValues: true,
    },
    comparePage: { style: 'modern_v3', detail_style: 'menu' },
    history: { ui_style: 'modern' },
    sharing: { disableQTX: true, disableCxF: true, disableSpectralCurveSharing: true },
    hidePackageBanners: true,
  },
});
