/*
 * Builds the record of a dark edition from the palette that it shares with other editions, plus
 * its own button and input colors. The colors are worked out while the record is built, whereas
 * the first choice of filters runs later, on the filter set that the caller hands in. That choice
 * depends on the theme environment, which must be provided before it is called.
 */
import { settings } from '@/platform/settings';
import { Brands } from '@/res/Images';
import { brantixColorDefs } from '../brantixColorDefs';
import { quilletThemeColorsWithDefs } from '../colors/quilletThemeColorsWithDefs';
import { themeEnvironment } from '../environment';
import { partnerSettings } from '../partnerSettings';
import { ColorMatchRatingStyle, ShowCurvesMode } from '../Theme';
import type { ThemeColors } from '../ThemeColors';
import type { Edition } from './Edition';
import { selectBrands } from './selectBrands';

function colors(): ThemeColors {
  // Spreading makes a copy, so the new gold stays in this edition and the shared definitions keep
  // theirs. The gold shows up as `contentImportant` of the primary role.
  const palette = { ...brantixColorDefs, gold: '#F6A04D' };
  const { blue, white, darkGrey, lightGrey } = palette;
  const pattern = quilletThemeColorsWithDefs(palette);
  return {
    ...pattern,
    primaryButton: { ...pattern.primaryButton, background: blue, content: white },
    primaryInput: {
      ...pattern.primaryInput,
      background: darkGrey,
      content: white,
      contentSubtle: lightGrey,
      border: lightGrey,
    },
  };
}

export const colorZephor = (): Edition => ({
  colors: colors(),
  images: { bannerLogo: Brands.colorZephor.byQuilletVert },
  options: {
    allowedHardware: ['color_zephor_2', 'color_zephor_3', 'zephor', 'cz1v2', 'color_zephor_pro'],
    defaultHardware: 'color_zephor_2',
    hiddenHardwareOnConnectionScreen: ['color_zephor_pro', 'brantix'],
    deviceNames: {
      brantix: 'Brantix 1',
      zephor: 'Color Zephor',
      cz1v2: 'Color Zephor 1',
      color_zephor_pro: 'Color Zephor Pro',
    },
    auth: { allowAnonymousUsers: true },
    defaultIlluminant: 'D65',
    defaultObserver: 'TEN_DEGREE',
    onlineOnly: true,
    // Clears first and selects second: `selectBrands` appends to whatever selection it finds, so
    // the reset has to be finished by then.
    async defaultFilters(filterSet) {
      await filterSet.reset(true);
      // A user who has not chosen yet gives no list, and the empty fallback then adds no brand.
      // The quillet edition differs here, as it falls back to the popular brands.
      selectBrands(filterSet, (await themeEnvironment().getColorZephorSelectedBrands()) ?? []);
    },
    enablePaintBrowseGroups: true,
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
    useShimmerSkeletons: true,
    look: { plainHeadings: true, productsOnPrimaryGround: true },
    enableLibraryTabs: true,
    enableFormulations: true,
    enableScanAveraging: true,
    showContact: true,
    deepLinking: { domain: partnerSettings.appLinkDomains.colorZephor },
    oneSignalAppId: settings.push.appIds.colorZephor,
  },
});
