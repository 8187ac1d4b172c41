/*
 * Builds the record of an edition that starts with the filter of its own brand selected.
 * Everything is fixed when the record is built, except `defaultFilters`, which works later on the
 * filter set passed to it and changes it in place.
 */
import { settings } from '@/platform/settings';
import { Brands } from '@/res/Images';
import { horvaneColors } from '../colors/horvaneColors';
import { ColorMatchRatingStyle, ShowCurvesMode } from '../Theme';
import type { Edition } from './Edition';
import { selectBrands } from './selectBrands';

export const horvane = (): Edition => ({
  colors: horvaneColors(),
  images: { bannerLogo: Brands.horvane.trelwickLogo },
  options: {
    allowedHardware: ['color_zephor_2', 'color_zephor_3', 'zephor', 'color_zephor_pro'],
    defaultHardware: 'color_zephor_2',
    deviceNames: { brantix: 'Brantix 1', zephor: 'Color Zephor', color_zephor_pro: 'Color Zephor Pro' },
    auth: { allowAnonymousUsers: true },
    defaultIlluminant: 'D65',
    defaultObserver: 'TEN_DEGREE',
    onlineOnly: true,
    popularBrands: settings.popularBrands,
    async defaultFilters(filterSet) {
      // Must be awaited, because the brand is added to the selection that the reset leaves behind.
      await filterSet.reset(true);
      // The whole value has to match, whatever its case: 'Horvane' is found, a longer name that
      // merely begins with it is not. If the library has no such brand, nothing is added.
      selectBrands(filterSet, ['horvane']);
    },
    matchResults: { starRatingStyle: ColorMatchRatingStyle.AccuracyIndicator, indicatorShape: 'circle' },
    productDetails: {
      style: 'modern',
      showCurves: ShowCurvesMode.AlwaysHide,
      hideProductColorValues: true,
    },
    scanDetails: { hideScanValuesAndPreventSaving: { defaultValue: true } },
    comparePage: { style: 'modern_v3', detail_style: 'menu' },
    history: { ui_style: 'modern' },
    sharing: { disableQTX: true, disableCxF: true, disableSpectralCurveSharing: true },
    hidePackageBanners: true,
    showContact: true,
  },
});
