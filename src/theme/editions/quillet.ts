/*
 * Builds the record of an edition for the Brantix devices, with curves always shown. The popular
 * brands from the settings serve twice, as an option and as the first selection of a user who has
 * not chosen yet.
 */
import { host } from '@/platform/host';
import { settings } from '@/platform/settings';
import { Misc } from '@/res/Images';
import { brantixColorDefs } from '../brantixColorDefs';
import { quilletThemeColorsWithDefs } from '../colors/quilletThemeColorsWithDefs';
import { themeEnvironment } from '../environment';
import { partnerSettings } from '../partnerSettings';
import { ColorMatchRatingStyle, ShowCurvesMode } from '../Theme';
import type { Edition } from './Edition';
import { selectBrands } from './selectBrands';

/**
 * `host.os` is read once, while the record is built, so the host must be set up before this runs.
 */
export const quillet = (): Edition => ({
  colors: quilletThemeColorsWithDefs(brantixColorDefs),
  images: { bannerLogo: Misc.brantixByQuillet },
  options: {
    allowedHardware: ['brantix', 'brantix_3'],
    defaultHardware: 'brantix',
    deviceNames: {
      color_zephor_pro: 'Color Zephor Pro',
      zephor: 'Color Zephor',
      cz1v2: 'Color Zephor 1',
      brantix: 'Brantix One',
    },
    onlineOnly: true,
    look: { productsOnPrimaryGround: true },
    enableQCFeatures: true,
    enableLibraryTabs: true,
    useOnlineSearchForExpensiveMatches: host.os === 'android',
    popularBrands: settings.popularBrands,
    async defaultFilters(filterSet) {
      // The flag is true just when the set is in online mode. The reset comes first because the
      // brands are added to the selection that it leaves.
      await filterSet.reset(filterSet.online_mode === 'online');
      const chosen = await themeEnvironment().getBrantixSelectedBrands();
      // Only a missing choice falls back to the popular brands. An empty list is a choice too, and
      // it selects none.
      selectBrands(filterSet, chosen ?? settings.popularBrands);
    },
    matchResults: {
      starRatingStyle: ColorMatchRatingStyle.DeltaE,
      disableAdjustedMatching: true,
      enableMetamerism: true,
    },
    productDetails: { style: 'modern', showCurves: ShowCurvesMode.AlwaysShow },
    scanDetails: { hideScanValuesAndPreventSaving: { preventChangingInSettings: true } },
    orvikNavigator: { useBrantixData: true, showNeutrals: true },
    libraryManager: {},
    showContact: true,
    deepLinking: { domain: partnerSettings.appLinkDomains.quillet },
    oneSignalAppId: settings.push.appIds.quillet,
  },
});
