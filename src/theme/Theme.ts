import type { ComponentType, ReactElement } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import type { Illuminant, Observer } from '@/color-science/conditions';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import type { ThemeId } from './identity';
import type { ThemeColors } from './ThemeColors';
import type { TextSizes } from './textSizes';

/** How the quality of a match is drawn. */
export enum ColorMatchRatingStyle {
  Stars = 'stars',
  Dots = 'dots',
  DeltaE = 'delta_e',
  AccuracyIndicator = 'accuracy_indicator',
}

export enum ShowCurvesMode {
  AlwaysShow = 'alwaysShow',
  AlwaysHide = 'alwaysHide',
  ShowWhenUsingBrantixDevice = 'showWhenUsingBrantixDevice',
}

/** One edition of the app. */
export interface Theme {
  name: ThemeId;
  colors: ThemeColors;
  textSizes: TextSizes;
  images: { bannerLogo: ImageSourcePropType };
  views: ThemeViews;
  options: ThemeOptions;
}

export interface ThemeViews {
  /** The getting-started pages, in order. */
  GettingStartedSteps(): ReactElement[];
  MatchPageHeader: ComponentType;
  DudururPageHeader: ComponentType;
  ComparePageHeader: ComponentType;
  PalettesPageHeader: ComponentType;
}

/** What an edition switches. Whatever it leaves out is off, empty, or the app's own choice. */
export interface ThemeOptions {
  allowedHardware: DeviceTypeId[];
  /** Assumed until an instrument has connected. */
  defaultHardware: DeviceTypeId;
  /** Allowed, but not offered as a choice. */
  hiddenHardwareOnConnectionScreen?: DeviceTypeId[];
  deviceNames?: Partial<Record<DeviceTypeId, string>>;
  scanningOptions?: { disableScanCooldown?: boolean };

  auth?: {
    allowAnonymousUsers?: boolean;
    /** Anonymous accounts count as full ones. */
    allowAnonymousUsersFullAccess?: boolean;
    skipInitialPackageSelection?: boolean;
    disableForgotPassword?: boolean;
    disableAccountCreation?: boolean;
  };
  rememberEmail?: boolean;
  skipLegacyImport?: boolean;

  defaultIlluminant?: Illuminant;
  defaultObserver?: Observer;
  preventChangingIlluminant?: boolean;
  preventChangingObserver?: boolean;
  hideCMYKOptions?: boolean;

  onlineOnly?: boolean;
  /** Has no effect in the Brantix edition, where the package decides. */
  useOnlineSearchForExpensiveMatches?: boolean;
  /** The edition's own first choice in a freshly built filter set. */
  defaultFilters?(filterSet: ProductFilterSet): Promise<void>;
  /** Each start begins with the default filters. */
  clearFiltersOnAppClose?: boolean;
  /** Lower-case. */
  allowedCollectionFilters?: string[];
  popularBrands?: string[];
  enablePaintBrowseGroups?: boolean;
  enableBrowseColors?: boolean;

  matchResults?: {
    starRatingStyle?: ColorMatchRatingStyle;
    indicatorShape?: 'triangle' | 'circle';
    colorDiffTexts?(deltaE: number): string;
    style?: 'three-column' | 'full-width-preview';
    hideDeltaEColorOnStarRating?: boolean;
    matchDescriptionOnTap?: boolean;
    disableAdjustedMatching?: boolean;
    enableMetamerism?: boolean;
    /** Though they lie in the same libraries. */
    withoutInspirations?: boolean;
  };
  productDetails?: {
    style?: 'modern' | 'basic';
    showCurves?: ShowCurvesMode;
    hideProductColorValues?: boolean;
    hideMatchDetails?: boolean;
    showDirectionIndicators?: boolean;
    disableGeneralCrossReferencing?: boolean;
    disableParallax?: boolean;
    usePelmontStyleTabbedProductView?: boolean;
    coordinatingColorsTabStyle?: CoordinatingColorsTabStyle;
  };
  scanDetails?: {
    hideScanValuesAndPreventSaving?: { defaultValue?: boolean; preventChangingInSettings?: boolean };
    moveScanTitleToAbovePreview?: boolean;
    preventOpeningScanDetailsPage?: boolean;
    hideGloss?: boolean;
  };
  comparePage?: {
    style?: 'modern_v3';
    detail_style?: 'standalone' | 'menu';
    colorDiffTexts?(deltaE: number): string;
    enableOrvikNotation?: boolean;
  };
  history?: { useSeparateHistoryPages?: boolean; ui_style?: 'legacy' | 'modern' };

  saving?: { showNewFolderInList?: boolean; hideCustomNameAndNotes?: boolean };
  sharing?: {
    disableCSV?: boolean;
    disableQTX?: boolean;
    disableCxF?: boolean;
    disableSpectralCurveSharing?: boolean;
    showSharingOnActionMenu?: boolean;
  };
  /** Host name of the edition's app links. */
  deepLinking?: { domain: string };

  look?: {
    /** For buttons, which else are round at their ends. */
    buttonRadius?: number;
    /** Titles of menus and sections stand at the left, without a frame, and lines reach from edge to edge. */
    plainHeadings?: boolean;
    /** Pages about products stand on the ground of the main pages, not on that of cards. */
    productsOnPrimaryGround?: boolean;
    /** Pages about the instrument stand on the ground of cards, not on that of the main pages. */
    instrumentOnCardGround?: boolean;
  };
  /** Match pages choose between several libraries, such as Corvane, in a bar that floats over them. */
  enableLibraryTabs?: boolean;
  /** Scans can become a formulation that the partner's tills read. */
  enableFormulations?: boolean;
  /** Several scans can become one reading, where the build allows it. */
  enableScanAveraging?: boolean;

  /** Take colors from the active package. */
  useCloudTheme?: boolean;
  /** Show the edition's own pictures where the active package's would stand. */
  hidePackageBanners?: boolean;
  useShimmerSkeletons?: boolean;
  enableQCFeatures?: boolean;
  skipScanHint?: boolean;
  useExportIconAsMenuIcon?: boolean;
  useIOSExportIconOnBothPlatforms?: boolean;

  /** Shown before the getting-started pages. */
  preOnboarding?: ComponentType;
  shouldShowPreOnboarding?(): Promise<boolean>;

  showContact?: boolean;
  customSupportLink?: { title: string };
  support?: { email?: string };
  privacyPolicyURL?: string;
  /** For builds meant for China. */
  chinese?: { termsAndConditionsURL: string };
  /** The edition's id at the push service; without it there is no push client. */
  oneSignalAppId?: string;
  /** Present where the library manager exists. */
  libraryManager?: Record<string, never>;
  orvikNavigator?: { enabled?: boolean; useBrantixData?: boolean; showNeutrals?: boolean };
}

export type CoordinatingColorsTabStyle = 'default' | 'orvik' | 'combos' | 'none';
