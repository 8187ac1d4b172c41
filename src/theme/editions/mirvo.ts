/*
 * Builds the record of an edition that starts with the filters of its own vendors selected. Unlike
 * the editions that choose brands, it neither resets the set nor goes through `selectBrands`.
 */
import { Brands } from '@/res/Images';
import { mirvoColors } from '../colors/mirvoColors';
import { partnerSettings } from '../partnerSettings';
import { ColorMatchRatingStyle, ShowCurvesMode } from '../Theme';
import type { Edition } from './Edition';
import { lowerCaseFilter } from './lowerCaseFilter';

export const mirvo = (): Edition => ({
  colors: mirvoColors(),
  images: { bannerLogo: Brands.mirvo.banner },
  options: {
    allowedHardware: ['zephor'],
    defaultHardware: 'zephor',
    hiddenHardwareOnConnectionScreen: ['color_zephor_2'],
    deviceNames: { color_zephor_pro: 'Color Zephor Pro', zephor: 'Color Zephor', brantix: 'Brantix One' },
    auth: { skipInitialPackageSelection: true },
    async defaultFilters(filterSet) {
      // Assigning the list replaces any earlier selection, so no reset is needed. The result keeps
      // the order of `allFilters` and is empty when no vendor fits.
      filterSet.selectedFilters = filterSet.allFilters.filter((filter) => {
        const { key, value } = lowerCaseFilter(filter);
        // A prefix takes in several vendors at once: 'Mirvo A' is selected, 'by Mirvo' is not. The
        // prefix has to be lower case, like the value it is compared with.
        return key === 'vendor' && value.startsWith('mirvo');
      });
    },
    enableBrowseColors: true,
    matchResults: { starRatingStyle: ColorMatchRatingStyle.Stars, style: 'full-width-preview' },
    productDetails: {
      style: 'modern',
      showCurves: ShowCurvesMode.AlwaysHide,
      hideProductColorValues: true,
      coordinatingColorsTabStyle: 'combos',
    },
    scanDetails: {
      hideScanValuesAndPreventSaving: { defaultValue: true, preventChangingInSettings: true },
    },
    saving: { showNewFolderInList: true, hideCustomNameAndNotes: true },
    sharing: { disableCSV: true, disableQTX: true, disableCxF: true },
    hidePackageBanners: true,
    showContact: true,
    deepLinking: { domain: partnerSettings.appLinkDomains.mirvo },
  },
});
