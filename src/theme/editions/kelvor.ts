/*
 * Builds the record of an edition that words color differences in translated terms. One function
 * supplies those words to both the match results and the compare page, so the two agree. The
 * strings and the host are looked up on use, not when the record is built.
 */
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { Brands } from '@/res/Images';
import { kelvorColors } from '../colors/kelvorColors';
import { partnerSettings } from '../partnerSettings';
import { ColorMatchRatingStyle, ShowCurvesMode } from '../Theme';
import { deltaEText } from './deltaEText';
import type { Edition } from './Edition';

/**
 * Bands must stay in ascending order, as the first limit above the value wins. A limit belongs to
 * the next band: 0.99 is a perfect match, 1 a great one, and 4 is already a different color.
 */
const colorDiffTexts = (deltaE: number) =>
  deltaEText(
    deltaE,
    [
      [1, strings.orvik.perfect_match],
      [1.5, strings.orvik.great_match],
      [2, strings.orvik.good_match],
      [3, strings.orvik.similar_color],
      [4, strings.orvik.nearby_color],
    ],
    strings.orvik.different_color,
  );

export const kelvor = (): Edition => ({
  colors: kelvorColors(),
  images: { bannerLogo: Brands.kelvor.logo },
  options: {
    allowedHardware: ['zephor'],
    defaultHardware: 'zephor',
    deviceNames: {
      brantix: 'Brantix 1',
      color_zephor_pro: 'Kelvor Tamsel Pro',
      zephor: 'Kelvor Tamsel',
    },
    scanningOptions: { disableScanCooldown: true },
    rememberEmail: true,
    defaultIlluminant: 'D65',
    defaultObserver: 'TEN_DEGREE',
    clearFiltersOnAppClose: true,
    matchResults: {
      starRatingStyle: ColorMatchRatingStyle.Dots,
      colorDiffTexts,
      style: 'three-column',
      hideDeltaEColorOnStarRating: true,
    },
    productDetails: {
      showCurves: ShowCurvesMode.AlwaysHide,
      hideProductColorValues: true,
      coordinatingColorsTabStyle: 'none',
    },
    scanDetails: {
      hideScanValuesAndPreventSaving: { defaultValue: true, preventChangingInSettings: true },
    },
    comparePage: { colorDiffTexts },
    orvikNavigator: { enabled: true, showNeutrals: true },
    skipScanHint: true,
    useExportIconAsMenuIcon: true,
    useIOSExportIconOnBothPlatforms: true,
    showContact: true,
    customSupportLink: { title: partnerSettings.kelvor.supportEmail },
    // A getter, so the host is asked on each read and a later change of `host.china` takes effect.
    // Spreading `options` into another object would fix the address at that moment.
    get privacyPolicyURL() {
      return host.china
        ? partnerSettings.kelvor.chinesePrivacyPolicyUrl
        : partnerSettings.kelvor.privacyStatementUrl;
    },
    chinese: { termsAndConditionsURL: partnerSettings.kelvor.chineseTermsUrl },
    deepLinking: { domain: partnerSettings.appLinkDomains.kelvor },
  },
});
