/*
 * Builds the record of an edition with star ratings and results in three columns, using a color
 * builder of its own.
 */
import { falcrestColors } from '../colors/falcrestColors';
import { partnerSettings } from '../partnerSettings';
import { ColorMatchRatingStyle, ShowCurvesMode } from '../Theme';
import type { Edition } from './Edition';

/**
 * The banner is required inside the function, so it is evaluated when the edition is built and not
 * on import. The link domain is the entry that quillet uses too, so a change to that entry reaches
 * both editions.
 */
export const falcrest = (): Edition => ({
  colors: falcrestColors(),
  images: { bannerLogo: require('../falcrest/images/falcrest.png') },
  options: {
    allowedHardware: ['zephor', 'color_zephor_2', 'color_zephor_3'],
    defaultHardware: 'zephor',
    deviceNames: {
      color_zephor_pro: 'Color Zephor Pro',
      zephor: 'Color Zephor',
      color_zephor_3: 'Color Zephor 3',
      brantix: 'Brantix One',
    },
    matchResults: {
      starRatingStyle: ColorMatchRatingStyle.Stars,
      style: 'three-column',
      matchDescriptionOnTap: true,
    },
    productDetails: {
      style: 'basic',
      showCurves: ShowCurvesMode.AlwaysHide,
      hideProductColorValues: true,
    },
    scanDetails: { hideScanValuesAndPreventSaving: { defaultValue: true } },
    showContact: true,
    deepLinking: { domain: partnerSettings.appLinkDomains.quillet },
  },
});
