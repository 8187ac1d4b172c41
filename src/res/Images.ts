/*
 * Collects the app's pictures and videos in constant objects, so that screens name a picture by
 * its key and not by its path. The values come in two kinds: what `require` gives for a packaged
 * file and, in Icons alone, components that draw themselves. Code that takes any icon must tell
 * the two apart, as the web version of `fetchPictures` does with `typeof`. The default export at
 * the end joins the groups in one object, without Videos. Paths have to stay plain string
 * literals, since the bundler resolves them while it builds; a path put together at run time can't
 * be found.
 */
import { CompareAdvancedIcon } from './icons/CompareAdvancedIcon';
import { CompareSimpleIcon } from './icons/CompareSimpleIcon';
import { DeleteBinIcon } from './icons/DeleteBinIcon';
import { DesignerIcon } from './icons/DesignerIcon';
import { EditBlackIcon } from './icons/EditBlackIcon';
import { InkManufacturerIcon } from './icons/InkManufacturerIcon';
import { InkRoomIcon } from './icons/InkRoomIcon';
import { PressRoomIcon } from './icons/PressRoomIcon';
import { QuestionIcon } from './icons/QuestionIcon';
import { ScanIcon } from './icons/ScanIcon';
import { ShareIcon } from './icons/ShareIcon';
import { ToleranceIcon } from './icons/ToleranceIcon';

/** Gives the sources below their type. The bundler replaces each call by the packaged file's number. */
declare function require(path: string): number;

/** One opaque color on a clear ground, for the screens to tint; twelve are drawings. */
export const Icons = {
  addImage: require('./img/icons/addimage.png'),
  calibrate: require('./img/icons/calibrate.png'),
  changePassword: require('./img/icons/changepassword.png'),
  changeSubscription: require('./img/icons/changesubscription.png'),
  compare: require('./img/icons/compare.png'),
  connect: require('./img/icons/connect.png'),
  copyTo: require('./img/icons/copyto.png'),
  delete: DeleteBinIcon,
  export: require('./img/icons/export.png'),
  goTo: require('./img/icons/goto.png'),
  logout: require('./img/icons/logout.png'),
  manageAccount: require('./img/icons/manageaccount.png'),
  moveTo: require('./img/icons/moveto.png'),
  rename: require('./img/icons/rename.png'),
  restore: require('./img/icons/restore.png'),
  share: ShareIcon,
  sync: require('./img/icons/sync.png'),
  back: require('./img/icons/ic_back.png'),
  hamburger: require('./img/icons/hamburger.png'),
  options: require('./img/icons/options.png'),
  settings: require('./img/icons/settings.png'),
  detailView: require('./img/icons/detailview.png'),
  gridView: require('./img/icons/gridview.png'),
  ascending: require('./img/icons/ascending.png'),
  descending: require('./img/icons/descending.png'),
  compareSimple: CompareSimpleIcon,
  compareAdvanced: CompareAdvancedIcon,
  bad: require('./img/icons/bad.png'),
  check: require('./img/icons/check.png'),
  emptyColor: require('./img/icons/empty_color.png'),
  battery0: require('./img/icons/battery0.png'),
  battery25: require('./img/icons/battery25.png'),
  battery50: require('./img/icons/battery50.png'),
  battery75: require('./img/icons/battery75.png'),
  battery100: require('./img/icons/battery100.png'),
  colorMatch: require('./img/icons/colormatch.png'),
  inspire: require('./img/icons/inspire.png'),
  dudurur: require('./img/icons/inspire.png'),
  palettes: require('./img/icons/palettes.png'),
  plus: require('./img/icons/plus.png'),
  scanHistory: require('./img/icons/scanhistory.png'),
  brantixLine: require('./img/icons/brantixline.png'),
  support: require('./img/icons/support.png'),
  scan: ScanIcon,
  question: require('./img/icons/ic_question.png'),
  questionSvg: QuestionIcon,
  magnifier: require('./img/icons/magnifier.png'),
  qrCode: require('./img/icons/qrcode.png'),
  onboarding: require('./img/icons/onboarding_icon.png'),
  metIcon: require('./img/icons/met-icon.png'),
  notesIcon: require('./img/icons/notes-icon.png'),
  designer: DesignerIcon,
  inkRoom: InkRoomIcon,
  inkManufacturer: InkManufacturerIcon,
  pressRoom: PressRoomIcon,
  editBlack: EditBlackIcon,
  savedColors: require('./img/icons/ic_saved_colors.png'),
  paintCan: require('./img/icons/paint-can.png'),
  tolerance: ToleranceIcon,
};

/** The layers of one instrument share a frame and are laid over one another. */
export const Devices = {
  colorZephor: require('./img/devices/color_zephor.png'),
  colorZephorMenuIcon: require('./img/devices/color_zephor_menu_icon.png'),
  colorZephorPro: require('./img/devices/color_zephor_pro.png'),
  colorZephorProDark: require('./img/devices/color_zephor_pro_dark.png'),
  colorZephorProCalibrateDark: require('./img/devices/color_zephor_pro_calibrate.dark.png'),
  cz1v2: require('./img/devices/cz1v2.png'),
  cz3: require('./img/devices/color_zephor_3.png'),
  brantixDevice: require('./img/devices/brantix_device.png'),
  brantix3: require('./img/devices/brantix_3.png'),
  brantix2Dark: require('./img/devices/brantix_2_dark.png'),
  brantix1CalibrationDark: require('./img/devices/brantix_1_calibration.dark.png'),
  brantixArrow: require('./img/devices/brantix_arrow.png'),
  brantixGlow: require('./img/devices/brantix_glow.png'),
  vandrelMatch: require('./img/devices/vandrel_match.png'),
  vandrelMatchPro: require('./img/devices/vandrel_match_pro.png'),
  vandrelMatchProLine: require('./img/devices/vandrel_match_pro_line.png'),
  tolvaneDevice: require('./img/devices/tolvane_device.png'),
  tolvaneLine: require('./img/devices/tolvane_line.png'),
  gen1Devs: require('./img/devices/gen1_devs.png'),
  gen1Arrow: require('./img/devices/gen1_arrow.png'),
  gen1Glow: require('./img/devices/gen1_glow.png'),
  gen1DevsShort: require('./img/devices/gen1_devs_short.png'),
  gen1GlowShort: require('./img/devices/gen1_glow_short.png'),
  gen3Top: require('./img/devices/gen3_top.png'),
  gen3ArrowCenter: require('./img/devices/gen3_arrow_center.png'),
  gen3BlueGlow: require('./img/devices/gen3_blue_glow.png'),
  gen3GreenGlow: require('./img/devices/gen3_green_glow.png'),
  gen3ButtonOnly: require('./img/devices/gen3_button_only.png'),
  gen3ButtonWithArrow: require('./img/devices/gen3_button_with_arrow.png'),
  gen3TopShort: require('./img/devices/gen3_top_short.png'),
  gen3BlueGlowShort: require('./img/devices/gen3_blue_glow_short.png'),
  gen3GreenGlowShort: require('./img/devices/gen3_green_glow_short.png'),
  gen3ButtonOnlyShort: require('./img/devices/gen3_button_only_short.png'),
};

/**
 * A flat group of files from img/connection. The key `devices` is a single picture here, so
 * `Images.connection.devices` is a number while `Images.devices` is a whole group. File names mix
 * underscores and hyphens, as in brantix_1.png and brantix-line-basic.png, so copy the exact name
 * when adding one; the keys hide the difference from the screens.
 */
export const Connection = {
  bluetooth: require('./img/connection/bluetooth.png'),
  buttons: require('./img/connection/buttons.png'),
  colorZephor2: require('./img/connection/color_zephor_2.png'),
  devices: require('./img/connection/devices.png'),
  finger: require('./img/connection/finger.png'),
  zephorLineBasic: require('./img/connection/zephor-line-basic.png'),
  brantix1: require('./img/connection/brantix_1.png'),
  brantixLineBasic: require('./img/connection/brantix-line-basic.png'),
};

/**
 * The web version of `fetchPictures` spreads this group over Icons and fetches the values of the
 * result, which sets two rules. Keys must differ from those of Icons: with the same key in both,
 * the picture here would win and the icon would not be fetched ahead. The group must also stay
 * flat, because a nested object is not a function and would be handed to `Asset.fromModule` as if
 * it were a picture.
 */
export const Coord = {
  analogous: require('./img/coord/analogous.png'),
  complementary: require('./img/coord/complementary.png'),
  splitComplementary: require('./img/coord/split_complementary.png'),
  tetradic: require('./img/coord/tetradic.png'),
  triadic: require('./img/coord/triadic.png'),
};

/**
 * The same step key means another file at each level: `step1` is onboarding/step1.png,
 * `vandrel.step1` is TV_walkthrough-01.png and `daxmoor.step1` is 01_daxmoor.png. The series also
 * differ in length, with five steps at the top, four for vandrel and three for daxmoor, so a loop
 * that counts to five finds undefined in the shorter ones. The steps are keys and not a list;
 * whoever shows them in a row has to name them in order.
 */
export const OnboardingImages = {
  step1: require('./img/onboarding/step1.png'),
  step2: require('./img/onboarding/step2.png'),
  step3: require('./img/onboarding/step3.png'),
  step4: require('./img/onboarding/step4.png'),
  step5: require('./img/onboarding/step5.png'),
  curvelessCompare: require('./img/onboarding/curveless-compare.png'),
  filters: require('./img/onboarding/filters.png'),
  zephorScan: require('./img/onboarding/zephor-scan.png'),
  brantixScan: require('./img/onboarding/brantix-scan.png'),
  colorZephor: {
    cz1: require('./img/onboarding/colorzephor/cz1.png'),
    cz2: require('./img/onboarding/colorzephor/cz2.png'),
    cz3: require('./img/onboarding/colorzephor/cz3.png'),
    cz4: require('./img/onboarding/colorzephor/cz4.png'),
    cz5: require('./img/onboarding/colorzephor/cz5.png'),
  },
  vandrel: {
    logo: require('./img/onboarding/vandrel/vandrel.png'),
    step1: require('./img/onboarding/vandrel/TV_walkthrough-01.png'),
    step2: require('./img/onboarding/vandrel/TV_walkthrough-02.png'),
    step3: require('./img/onboarding/vandrel/TV_walkthrough-03.png'),
    step4: require('./img/onboarding/vandrel/TV_walkthrough-04.png'),
  },
  daxmoor: {
    step1: require('./img/onboarding/daxmoor/01_daxmoor.png'),
    step2: require('./img/onboarding/daxmoor/02_scan_history.png'),
    step3: require('./img/onboarding/daxmoor/03_daxmoor_side_menu.png'),
  },
};

/**
 * Brands share no common shape: some have a `logo`, others only a banner or logos under longer
 * keys, so code that works for one can't be pointed at another without looking. The pictures in
 * `vandrelMatchPro` are layers that must keep one frame size. The test for that takes names of
 * small letters and hyphens only, so it covers outer-dial.png but passes over Vandrel.png. Keep
 * the case of letters exactly as in the file name: a file system that ignores case accepts a slip
 * that another one rejects.
 */
export const Brands = {
  brenlo: {
    logo: require('./img/brenlo/brenlo.png'),
  },
  daxmoor: {
    logo: require('./img/daxmoor/daxmoor-nobg.png'),
  },
  colorZephor: {
    byQuilletVert: require('./img/color-zephor/color-zephor-by-quillet_vert.png'),
    byQuillet: require('./img/color-zephor/color-zephor-by-quillet.png'),
  },
  orvik: {
    logo: require('./img/orvik/orvik-logo.png'),
    colorWheel: require('./img/orvik/color-wheel.png'),
    picker: require('./img/orvik/picker.png'),
  },
  kelvor: {
    logo: require('./img/kelvor/kelvor-logo.png'),
    walkthrough: {
      step1: require('./img/kelvor/walkthrough/kelvor_walkthrough-01.png'),
      step2: require('./img/kelvor/walkthrough/kelvor_walkthrough-02.png'),
      step3: require('./img/kelvor/walkthrough/kelvor_walkthrough-03.png'),
      step4: require('./img/kelvor/walkthrough/kelvor_walkthrough-04.png'),
      step5: require('./img/kelvor/walkthrough/kelvor_walkthrough-05.png'),
    },
  },
  corvane: {
    logoNoText: require('./img/corvane/corvane-logo-notext.png'),
    logoWhiteText: require('./img/corvane/corvane-logo-white-text.png'),
  },
  pelmont: {
    tolvaneBanner: require('./img/pelmont/tolvane-banner.png'),
    tolvaneLogo1: require('./img/pelmont/tolvane-logo-01.png'),
    tolvaneLogo2: require('./img/pelmont/tolvane-logo-02.png'),
    vandrelMatchPro: {
      innerOptics: require('./img/pelmont/vandrel-match-pro/inner-optics.png'),
      calCap: require('./img/pelmont/vandrel-match-pro/cal-cap.png'),
      arrowOpen: require('./img/pelmont/vandrel-match-pro/arrow-open.png'),
      arrowClose: require('./img/pelmont/vandrel-match-pro/arrow-close.png'),
      outerDial: require('./img/pelmont/vandrel-match-pro/outer-dial.png'),
      deviceDialOpen: require('./img/pelmont/vandrel-match-pro/device-dial-open.png'),
      deviceDialClosed: require('./img/pelmont/vandrel-match-pro/device-dial-closed.png'),
      vandrel: require('./img/pelmont/vandrel-match-pro/Vandrel.png'),
    },
    tolvaneArt: {
      paintDrips: require('./img/pelmont/tolvane_art/paint_drips.png'),
    },
  },
  mirvo: {
    banner: require('./img/mirvo/banner.png'),
    vostrel: require('./img/mirvo/vostrel.png'),
  },
  quenby: {
    banner: require('./img/quenby-banner.png'),
  },
  horvane: {
    trelwickLogo: require('./img/horvane/trelwick-logo.png'),
  },
  quillet: {
    logoWhite: require('./img/logos/quillet-logo-white.png'),
    ombrelLogoTeal: require('./img/logos/ombrel_logo_teal.png'),
  },
};

/**
 * Kept out of the default export, so screens import this group by name. A packaged mp4 has the
 * type number just like a picture, which means the compiler won't object when one is given to an
 * image view or a picture to a player; the separate group is what tells them apart. The file
 * shares its folder with `Brands.pelmont.tolvaneArt.paintDrips`.
 */
export const Videos = {
  pelmont: {
    tolvaneArt: {
      customFormulation: require('./img/pelmont/tolvane_art/custom_formulation.mp4'),
    },
  },
};

/**
 * Here `quilletCloud.onboarding` is a list, unlike the keyed steps of OnboardingImages, so its
 * order is the order of the pages: index 0 holds onboarding_01.png and index 4 holds
 * onboarding_05.png. A page can be added at the end without touching code that maps over the list.
 * The list's type carries no length, so under the usual compiler settings index 5 passes as a
 * number although it gives undefined.
 */
export const Features = {
  match: {
    czOnly: require('./img/match/cz_only.png'),
    colorZephorDefault: require('./img/match/color_zephor_default.png'),
    vandrelMatchScan: require('./img/match/vandrel_match_scan.png'),
    vandrelMatchScreenDefault: require('./img/match/vandrel_match_screen_default.png'),
  },
  norvette: {
    banner: require('./img/norvette/norvette-banner.png'),
  },
  kestrin: {
    veldmarkRect: require('./img/kestrin/veldmark-rect.png'),
    veldmarkRectWhite: require('./img/kestrin/veldmark-rect-white.png'),
  },
  quilletCloud: {
    productLibrary: require('./img/quilletCloud/product_library.png'),
    onboarding: [
      require('./img/quilletCloud/onboarding_01.png'),
      require('./img/quilletCloud/onboarding_02.png'),
      require('./img/quilletCloud/onboarding_03.png'),
      require('./img/quilletCloud/onboarding_04.png'),
      require('./img/quilletCloud/onboarding_05.png'),
    ],
  },
  maps: {
    marker: require('./img/maps/map-marker.png'),
  },
};

/**
 * Some keys resemble those of Icons but name other files: `colorMatchIcon` is
 * img/colormatch_icon.png, while `Icons.colorMatch` is img/icons/colormatch.png. The test that
 * icons can be tinted reads the icons folder only, so nothing checks the clear ground of the
 * pictures here, whatever their keys say. `daxmoorLogoIcon` is the same file as
 * `Brands.daxmoor.logo`; replacing that file changes both places.
 */
export const Misc = {
  blueTile: require('./img/blue_tile.png'),
  greenTile: require('./img/green_tile.png'),
  whiteTile: require('./img/white_tile.png'),
  chromaCheckerIcon: require('./img/chromachecker_icon.png'),
  colorMatchIcon: require('./img/colormatch_icon.png'),
  compareIcon: require('./img/compare_icon.png'),
  customMatchTabIcon: require('./img/custom_match_tab_icon.png'),
  noSearchResults: require('./img/nosearchresults.png'),
  daxmoorLogoIcon: require('./img/daxmoor/daxmoor-nobg.png'),
  paintPour: require('./img/paint_pour.png'),
  brantixByQuillet: require('./img/brantix-by-quillet.png'),
};

/**
 * Holds the groups themselves and not copies, so `Images.icons` is the very object that `Icons`
 * is, and a value changed through one name would show through the other. The key `onboarding`
 * stands for OnboardingImages; the other keys are the group names with a small first letter. A new
 * group has to be entered here by hand, or users of the default export won't find it.
 */
const Images = {
  icons: Icons,
  devices: Devices,
  connection: Connection,
  coord: Coord,
  onboarding: OnboardingImages,
  brands: Brands,
  features: Features,
  misc: Misc,
};

/**
 * Both ways of importing lead to the same value: `Images.coord.triadic` equals `Coord.triadic`.
 */
export default Images;
