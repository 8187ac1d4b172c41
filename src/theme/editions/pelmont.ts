/*
 * Builds the record of an edition that offers a limited set of collections and selects one of them
 * at the start. One list of names drives both the option and the filtering done here. The welcome
 * screen comes from the theme environment and is looked up on use, so the record itself can be
 * built without it.
 */
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { strings } from '@/i18n/strings';
import { settings } from '@/platform/settings';
import { Brands } from '@/res/Images';
import { pelmontColors } from '../colors/pelmontColors';
import { themeEnvironment } from '../environment';
import { partnerSettings } from '../partnerSettings';
import { ColorMatchRatingStyle, ShowCurvesMode } from '../Theme';
import { deltaEText } from './deltaEText';
import type { Edition } from './Edition';
import { lowerCaseFilter } from './lowerCaseFilter';

/**
 * Names must be in lower case, since `isAllowed` compares them with lowered values.
 */
const allowedCollectionFilters = ['vandrel', 'designer color'];

/**
 * Limits collections and nothing else: 'collection=old' is dropped, while 'category=old' passes
 * because its key differs.
 */
function isAllowed(filter: FilterDescriptor): boolean {
  const { key, value } = lowerCaseFilter(filter);
  return key !== 'collection' || allowedCollectionFilters.includes(value);
}

export const pelmont = (): Edition => ({
  colors: pelmontColors(),
  images: { bannerLogo: Brands.pelmont.tolvaneBanner },
  options: {
    allowedHardware: ['color_zephor_3', 'color_zephor_2', 'zephor', 'cz1v2', 'brantix', 'brantix_3'],
    defaultHardware: 'color_zephor_3',
    hiddenHardwareOnConnectionScreen: ['brantix', 'brantix_3', 'color_zephor_pro'],
    deviceNames: {
      zephor: 'Vandrel Match',
      cz1v2: 'Vandrel Match',
      brantix: 'Brantix',
      color_zephor_pro: 'Vandrel Match Pro',
      color_zephor_2: 'Vandrel Match Pro',
    },
    auth: { allowAnonymousUsers: true, skipInitialPackageSelection: true },
    defaultIlluminant: 'D65',
    defaultObserver: 'TEN_DEGREE',
    preventChangingIlluminant: true,
    preventChangingObserver: true,
    hideCMYKOptions: true,
    allowedCollectionFilters,
    clearFiltersOnAppClose: true,
    async defaultFilters(filterSet) {
      // Both lists are narrowed before anything is selected, so a dropped collection can be
      // neither found below nor offered later from these lists.
      filterSet.availableFilters = filterSet.availableFilters.filter(isAllowed);
      filterSet.allFilters = filterSet.allFilters.filter(isAllowed);
      // Takes the first filter with this value, whatever its key, from the list just narrowed.
      const vandrel = filterSet.availableFilters.find(
        (filter) => lowerCaseFilter(filter).value === 'vandrel',
      );
      // A library without this collection leaves the selection as it was.
      if (vandrel) await filterSet.selectFilter(vandrel);
    },
    matchResults: {
      starRatingStyle: ColorMatchRatingStyle.AccuracyIndicator,
      indicatorShape: 'triangle',
      // The strings are read at each call, so they follow the translations loaded by then. A limit
      // belongs to the next band: 1.5 is 'somewhat close', and 3 is past the last band.
      colorDiffTexts: (deltaE) =>
        deltaEText(
          deltaE,
          [
            [1, strings.pelmont.match_very_close],
            [1.5, strings.pelmont.match_reasonably_close],
            [3, strings.pelmont.match_somewhat_close],
          ],
          strings.pelmont.match_not_close,
        ),
    },
    productDetails: {
      style: 'modern',
      showCurves: ShowCurvesMode.ShowWhenUsingBrantixDevice,
      hideProductColorValues: true,
      hideMatchDetails: true,
      disableGeneralCrossReferencing: true,
      disableParallax: true,
      usePelmontStyleTabbedProductView: true,
    },
    scanDetails: {
      hideScanValuesAndPreventSaving: { defaultValue: true, preventChangingInSettings: true },
      moveScanTitleToAbovePreview: true,
      preventOpeningScanDetailsPage: true,
    },
    comparePage: { style: 'modern_v3', detail_style: 'standalone' },
    history: { useSeparateHistoryPages: true, ui_style: 'legacy' },
    sharing: { disableCSV: true, disableQTX: true, disableCxF: true },
    // As a getter this asks the environment when the screen is wanted. A plain property would need
    // the environment to be provided before the edition is built.
    get preOnboarding() {
      return themeEnvironment().TolvaneWelcomeScreen;
    },
    // Wrapped in a function for the same reason, and the answer is worked out anew on every call.
    shouldShowPreOnboarding: () => themeEnvironment().shouldShowTolvaneWelcome(),
    look: { buttonRadius: 4, plainHeadings: true, instrumentOnCardGround: true },
    enableFormulations: true,
    enableScanAveraging: true,
    showContact: true,
    deepLinking: { domain: partnerSettings.appLinkDomains.pelmont },
    oneSignalAppId: settings.push.appIds.pelmont,
  },
});
