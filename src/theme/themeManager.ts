/*
 * Loads the record of the host's edition and turns it into answers for screens. Importing the
 * module constructs the one `ThemeManager`, which checks the edition's name, builds the provider
 * and takes the identity flags; `themeProvider` is that same provider. The getters then read the
 * provider's options and put a default where one is missing, or decide by the flags. Only the
 * views come from elsewhere: they can be read once `provideThemeEnvironment` has run.
 */
import { readingConfig } from '@/color/readingConfig';
import { strings } from '@/i18n/strings';
import type { Edition } from './editions/Edition';
import { editions } from './editions/editions';
import { themeEnvironment } from './environment';
import {
  getThemeId,
  isBrantix,
  isBrenlo,
  isColorZephor,
  isDaxmoor,
  isFalcrest,
  isHorvane,
  isKelvor,
  isKestrin,
  isMirvo,
  isNorvette,
  isOmbrel,
  isOrvik,
  isPelmont,
  isQuillet,
  isQuilletColor,
  type ThemeId,
} from './identity';
import type { CoordinatingColorsTabStyle, Theme } from './Theme';
import type { ColorRole } from './ThemeColors';
import { textSizes } from './textSizes';

/**
 * `Object.hasOwn` keeps out names that objects inherit, such as 'toString', which `in` would let
 * through.
 */
const isThemeId = (id: string | undefined): id is ThemeId => id !== undefined && Object.hasOwn(editions, id);

const colorStyle = ({ content, background }: ColorRole) => ({ color: content, backgroundColor: background });

/** Answers what screens ask about the running edition. */
class ThemeManager {
  /**
   * Must stay above `provider`: fields are initialized in order, and `originalProvider` already
   * fills this one. Declared below, it could be reset to undefined afterwards.
   */
  private edition?: Edition;
  readonly provider = this.originalProvider();

  readonly isMirvo = isMirvo();
  readonly isColorZephor = isColorZephor();
  readonly isBrantix = isBrantix();
  readonly isQuilletColor = isQuilletColor();
  readonly isQuillet = isQuillet();
  readonly isOmbrel = isOmbrel();
  readonly isPelmont = isPelmont();
  readonly isDaxmoor = isDaxmoor();
  readonly isFalcrest = isFalcrest();
  readonly isBrenlo = isBrenlo();
  readonly isHorvane = isHorvane();
  readonly isNorvette = isNorvette();
  readonly isOrvik = isOrvik();
  readonly isKelvor = isKelvor();
  readonly isKestrin = isKestrin();

  /** The maker's own brand in the product libraries. */
  readonly colorZephorBrandID = '97f16d960ad5bfb655e0d315';

  originalProvider(): Theme {
    const name = getThemeId();
    // This throws while the module loads, so an app with an unknown edition stops there instead of
    // at some later screen.
    if (!isThemeId(name)) throw new Error(`Invalid theme [${name}] from plist or build.gradle`);
    // The record is made on the first call and kept; later calls share its colors, images and
    // options.
    this.edition ??= editions[name]();
    const { colors, images, options } = this.edition;
    return {
      name,
      colors,
      textSizes,
      images,
      // A getter, because the provider is built on import, when the environment may not have been
      // handed in and asking for it would throw. Spreading the provider into a new object would
      // read it at once.
      get views() {
        return themeEnvironment().views;
      },
      options,
    };
  }

  get useCloudTheme(): boolean | undefined {
    return this.provider.options.useCloudTheme;
  }

  get coordinatingColorsTabStyle(): CoordinatingColorsTabStyle {
    return this.provider.options.productDetails?.coordinatingColorsTabStyle ?? 'default';
  }

  get usesDefaultCoordinatingColorsTab(): boolean {
    return this.coordinatingColorsTabStyle === 'default';
  }

  get usesOrvikColorCombosTab(): boolean {
    return this.coordinatingColorsTabStyle === 'orvik';
  }

  get usesColorComboTab(): boolean {
    return this.coordinatingColorsTabStyle === 'combos';
  }

  get usePelmontStyleTabbedProductView(): boolean {
    return this.provider.options.productDetails?.usePelmontStyleTabbedProductView ?? false;
  }

  get supportsBrantixDevices(): boolean {
    return this.provider.options.allowedHardware.some((type) => type === 'brantix' || type === 'brantix_3');
  }

  get supportsColorZephorOnly(): boolean {
    const colorZephors = ['zephor', 'color_zephor_2', 'color_zephor_3', 'color_zephor_pro'];
    const { allowedHardware } = this.provider.options;
    // `every` is true for an empty list, so the length is checked first. A list of
    // 'color_zephor_3' alone gives true; with 'brantix' added it gives false.
    return allowedHardware.length > 0 && allowedHardware.every((type) => colorZephors.includes(type));
  }

  get useShimmerSkeletons(): boolean {
    return this.provider.options.useShimmerSkeletons ?? false;
  }

  get buttonRadius(): number {
    // `??` lets an edition choose 0 for square corners; `||` would turn that into 50.
    return this.provider.options.look?.buttonRadius ?? 50;
  }

  get hasPlainHeadings(): boolean {
    return this.provider.options.look?.plainHeadings ?? false;
  }

  /** Behind pages about products. */
  get productGround(): string {
    // Without a choice in `look`, products stand on the card color and the instrument on the
    // primary one; each option switches its own page group to the other color.
    const { colors, options } = this.provider;
    return (options.look?.productsOnPrimaryGround ? colors.primary : colors.card).background;
  }

  /** Behind pages about the instrument. */
  get instrumentGround(): string {
    const { colors, options } = this.provider;
    return (options.look?.instrumentOnCardGround ? colors.card : colors.primary).background;
  }

  get matchesWithoutInspirations(): boolean {
    return this.provider.options.matchResults?.withoutInspirations ?? false;
  }

  /** The Brantix edition leaves it to the package. */
  get searchesExpensiveMatchesOnline(): boolean {
    return !this.isBrantix && (this.provider.options.useOnlineSearchForExpensiveMatches ?? false);
  }

  get shouldEnableQCFeatures(): boolean {
    return this.provider.options.enableQCFeatures ?? false;
  }

  get primaryColorStyle() {
    return colorStyle(this.provider.colors.primary);
  }

  get cardColorStyle() {
    return colorStyle(this.provider.colors.card);
  }

  /**
   * The first entry belongs to color 1 or the standard, the second to color 2 or the sample.
   * `compareButtonModes` and `compareColorTitles` keep the same order and follow the same
   * condition, so the three must change together.
   */
  get loadIntoCompareStrings(): [string, string] {
    return this.comparesColorOneAndTwo
      ? [strings.pelmont.load_as_color_1, strings.pelmont.load_as_color_2]
      : [strings.inspection.load_as_standard, strings.inspection.load_as_sample];
  }

  /** What looking for colors like this one is called. */
  get loadIntoMatchString(): string {
    return this.isColorZephor ? strings.products.load_into_match : strings.products.matching_products;
  }

  get hideSideIconsOnTriScanButton(): boolean {
    return this.isPelmont || this.isColorZephor;
  }

  get defaultDevice() {
    return this.provider.options.defaultHardware;
  }

  get disableInspirations(): boolean {
    return this.isNorvette || this.isBrantix;
  }

  get compareButtonModes(): ['color-1', 'color-2'] | ['scan-standard', 'scan-sample'] {
    return this.comparesColorOneAndTwo ? ['color-1', 'color-2'] : ['scan-standard', 'scan-sample'];
  }

  get compareColorTitles(): [string, string] {
    return this.comparesColorOneAndTwo
      ? [strings.pelmont.color_1, strings.pelmont.color_2]
      : [strings.color_sensor.standard, strings.color_sensor.sample];
  }

  /** Display name of an instrument type. */
  deviceName(deviceType: string | null | undefined): string | undefined {
    if (!deviceType) return undefined;
    // The wider type allows a lookup with whatever string an instrument reports. The lookup minds
    // capitals.
    const names: Partial<Record<string, string>> = this.provider.options.deviceNames ?? {};
    if (names[deviceType]) return names[deviceType];
    // Reached where the edition has no name, or an empty one. Only this comparison ignores
    // capitals: 'COLOR_ZEPHOR_3' becomes 'Color Zephor 3', while 'color_zephor_pro' becomes 'color
    // zephor pro'.
    return deviceType.toLowerCase() === 'color_zephor_3' ? 'Color Zephor 3' : deviceType.replaceAll('_', ' ');
  }

  /** These editions speak of two colors where the others compare a sample with a standard. */
  private get comparesColorOneAndTwo(): boolean {
    return this.isPelmont || this.isColorZephor;
  }
}

export const themeManager = new ThemeManager();
export const themeProvider = themeManager.provider;

// Set as a side effect of the import: code that depends on this flag needs this module loaded
// before it.
readingConfig.isNQ = themeManager.isNorvette;
