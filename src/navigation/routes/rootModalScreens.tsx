/*
 * Joins screens and header options into the route entries of the root stack. A page with further
 * pages of its own is a nested stack, and its root entry hides the root header with `none` so that
 * two headers don't stand above each other. Components and entries that several routes need are
 * made once, ahead of the table, and the header chosen for each route decides how the page is
 * left. Header buttons reach their page through the route's parameters: the screen leaves a
 * function there under an agreed name, and the button calls it by that name when pressed.
 */
import { SelectSubscriptionScreen } from '@/components/account/SelectSubscriptionScreen';
import { TolvaneWelcomeScreen } from '@/components/welcome/TolvaneWelcomeScreen';
import { strings } from '@/i18n/strings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { CancelNavButton } from '@/ui/header/CancelNavButton';
import { CloseNavButton } from '@/ui/header/CloseNavButton';
import { NavCheckButton } from '@/ui/header/NavCheckButton';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { SearchNavBarIcon } from '../menu/SearchNavBarIcon';
import { BrandSelectionScreen, DownloadView, leaveDownload, Onboarding } from './beforeMainTabs';
import { coming } from './ComingPage';
import { ConditionalContactSupportScreen } from './ConditionalContactSupportScreen';
import {
  buttonsOnly,
  cancel,
  close,
  closeButtonAtLeft,
  none,
  plain,
  seeThrough,
  submitButton,
} from './headers';
import { leaveShutterCalibration } from './leaveShutterCalibration';
import {
  callParam,
  type HeaderOptions,
  nestedStack,
  paramsOf,
  type RouteEntry,
  type Routes,
  type ScreenProps,
} from './route';

/**
 * Read once, when the module loads. The calls of `opaque` below run at that time too, so their
 * colours are settled before the first page opens.
 */
const { navigation: headerColors, card } = themeProvider.colors;

/**
 * Meant to be spread over the options that `close` or `cancel` has made. The key
 * `headerBackground` must be present although it is undefined: only so does it replace a
 * background set earlier. Without an argument the header takes the theme's own colour;
 * `CompareDetails` passes that of a card.
 */
const opaque = (backgroundColor: string = headerColors.background): HeaderOptions => ({
  headerTransparent: false,
  headerBackground: undefined,
  headerStyle: { backgroundColor },
});
const searchButton: HeaderOptions = { headerRight: () => <SearchNavBarIcon /> };
/**
 * With the swipe turned off, a page that uses this needs a header button that leaves it.
 */
const coversScreen: HeaderOptions = { presentation: 'fullScreenModal', gestureEnabled: false };

/**
 * Makes a title from a route parameter. The fallback is a function, so that its text is looked up
 * when the header is drawn and not when this table is built.
 */
const textParam = (name: string, otherwise: () => string) => (props: ScreenProps) => {
  const value = paramsOf(props)[name];
  // An empty text counts as missing: with the title '' the header shows `otherwise()`.
  return typeof value === 'string' && value ? value : otherwise();
};

/** A text in the parameter "title" wins by itself; a component takes the title's place. */
function ownTitleComponent(props: ScreenProps): HeaderOptions {
  // Parameters are untyped, so the check decides. For anything but a function the empty object
  // leaves the options from `cancel` as they are.
  const { title } = paramsOf(props);
  return typeof title === 'function' ? { headerTitle: title as HeaderOptions['headerTitle'] } : {};
}

/** "color_family_name" → "Color family_name": filter keys come from the libraries. */
function filterTitle(filterKey = ''): string {
  // A text as the pattern makes `replace` change the first underscore only; later ones stay.
  const words = filterKey.replace('_', ' ');
  // An absent key has become '' by now, and both halves are then empty, so the title is empty too.
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/**
 * Adds the edit button of the history. It depends on the parameters, so it appears once the screen
 * has set its handler and changes its words whenever `isEditing` is set anew.
 */
function historyHeader(props: Required<ScreenProps>): HeaderOptions {
  const { handleToggleEditMode, isEditing } = paramsOf(props);
  if (themeManager.isDaxmoor || !handleToggleEditMode) return {};
  // Compared with true, so a flag that is not set yet reads as "Edit".
  const title = isEditing === true ? strings.buttons.done : strings.buttons.edit;
  // The handler gets the present state, not the wanted one: while the button says "Done", it is
  // called with true.
  const toggle = () => callParam(props, 'handleToggleEditMode', isEditing);
  return { headerRight: () => <NavTextButton right title={title} onPress={toggle} /> };
}

/**
 * Stands in the filter, settings and account stacks, so a change here reaches all three. The root
 * stack has an entry of its own with a cancel header.
 */
const selectSubscription: RouteEntry = {
  screen: SelectSubscriptionScreen,
  options: close(() => strings.user_profile.select_package, searchButton),
};
/**
 * A product opened from within a stack, with the way back to the page before. `ProductDetailMain`
 * shows the same screen with a close button, since nothing lies below it there.
 */
const productDetailPush: RouteEntry = {
  screen: coming('Here you will see a product with its colours and values.'),
  options: plain(() => strings.products.details_section_header),
};
const imageScreen: RouteEntry = {
  screen: coming('Here you will see the picture.'),
  options: plain('Image'),
};
const vostrel: RouteEntry = {
  screen: coming('The guarantee calculator will stand here.'),
  options: plain('Vostrel® Guarantee'),
};
/**
 * The screen must set `handleSampleReqSubmit` in its parameters for the button to have something
 * to call. The entry also serves as `PalSampleRequest`.
 */
const sampleRequest: RouteEntry = {
  screen: coming('Here you will order a sample.'),
  options: plain('Request Sample', submitButton('handleSampleReqSubmit')),
};
/**
 * Kept as a function, since it is both a title and the fallback of `textParam`.
 */
const contactSupportTitle = () => strings.pelmont.contact_support;

/**
 * On the first page the close button takes the place at the left, and "Clear" is offered only
 * while the screen has left `handleClear` in its parameters. The pages below it keep the stack's
 * back button.
 */
const filters = nestedStack({
  Filters: {
    screen: coming('Here you will narrow the search by filters.'),
    options: plain(
      () => strings.page_titles.filters,
      (props) => ({
        ...closeButtonAtLeft,
        headerRight: paramsOf(props).handleClear
          ? () => (
              <NavTextButton
                right
                title={strings.buttons.clear}
                onPress={() => callParam(props, 'handleClear')}
              />
            )
          : undefined,
      }),
    ),
  },
  FilterKeyDetail: {
    screen: coming('Here you will choose the values of a filter.'),
    options: plain((props) => filterTitle(paramsOf(props).filterKey as string | undefined)),
  },
  CategoryDetail: {
    screen: coming('Here you will choose a category.'),
    options: plain(() => strings.products.category),
  },
  SelectSubscription: selectSubscription,
});

/**
 * From its main page one product can lead to another through `ProductDetailPush`, which has a back
 * button where the main page has a close button.
 */
const productDetail = nestedStack({
  ProductDetailMain: {
    screen: productDetailPush.screen,
    options: close(() => strings.products.details_section_header, seeThrough),
  },
  ProductDetailPush: productDetailPush,
  ImageScreen: imageScreen,
  Vostrel: vostrel,
  Filts: {
    screen: coming('Here you will narrow the search by filters.'),
    options: plain(() => strings.page_titles.filters),
  },
  SampleRequest: sampleRequest,
  SampleRequestOptionSelector: {
    screen: coming('Here you will choose an option of the sample.'),
    options: plain('Select'),
  },
});

/**
 * The detail page has an empty title and a close button at the left, although it is pushed above
 * the folder.
 */
const singlePalette = nestedStack({
  SinglePalette: {
    screen: coming('Here you will see the colours of a folder.'),
    options: close(() => strings.page_titles.saved_colors),
  },
  PaletteItemDetail: {
    screen: coming('Here you will see a saved colour.'),
    options: plain('', { ...closeButtonAtLeft, ...seeThrough }),
  },
  ProductDetailPush: productDetailPush,
});

/**
 * Sample and guarantee pages are the same entries as in `productDetail` but go by other names
 * here, so code that navigates must use the name that belongs to the stack it is in.
 */
const paletteItemDetail = nestedStack({
  MainDetailPage: {
    screen: coming('Here you will see a saved colour.'),
    options: close(() => strings.page_titles.saved_colors, seeThrough),
  },
  ProductDetailPush: productDetailPush,
  ImageScreen: imageScreen,
  PalSampleRequest: sampleRequest,
  PalVostrel: vostrel,
});

/**
 * One component for two routes: `HelpScreen` closes the help, `NestedHelp` goes back to the help
 * page it was opened from.
 */
const helpScreen = coming('Answers and instructions will stand here.');
const help = nestedStack({
  HelpScreen: { screen: helpScreen, options: close(() => strings.page_titles.help) },
  ConnectionHelp: {
    screen: coming('Help with connecting an instrument will stand here.'),
    options: close(() => strings.page_titles.connection_help),
  },
  ContactSupport: {
    screen: ConditionalContactSupportScreen,
    options: plain(contactSupportTitle, submitButton('handleSubmit')),
  },
  NestedHelp: { screen: helpScreen, options: plain(() => strings.page_titles.help) },
  MarkdownContent: {
    screen: coming('A help page will stand here.'),
    options: plain(textParam('title', () => strings.page_titles.help)),
  },
  DeviceHelp: {
    screen: coming('Help with your instrument will stand here.'),
    options: plain(textParam('deviceName', () => strings.page_titles.help)),
  },
});

/**
 * Reached from the settings with a back button, and from the root stack with a close button.
 */
const accountDetail = coming('Here you will manage your account.');
const settings = nestedStack({
  SettingsPage: {
    screen: coming('The settings of the app will stand here.'),
    options: close(() => strings.settings.settings),
  },
  SingleSelectionSetting: { screen: coming('Here you will choose one of several values.') },
  ColorFormatScreen: {
    screen: coming('Here you will choose how colours are written.'),
    options: close(() => strings.settings.color_format),
  },
  ProfilePickerScreen: {
    screen: coming('Here you will choose the ICC profile for CMYK values.'),
    options: plain(() => strings.settings.icc_profile),
  },
  AccountDetail: { screen: accountDetail, options: plain(() => strings.page_titles.manage_account) },
  SelectSubscription: selectSubscription,
  ChangePassword: {
    screen: coming('Here you will change your password.'),
    // An undefined `headerTitle` clears one set by earlier options, and the header then falls back
    // to `title`.
    options: () => ({ title: strings.user_profile.change_password, headerTitle: undefined }),
  },
});

/**
 * Each call builds a stack of its own, so both may use the route name `SharedPreview`. The kind
 * completes the sentence: 'shared folder' gives "The shared folder will stand here."
 */
const shared = (kind: string, header: RouteEntry['options']) =>
  nestedStack(
    { SharedPreview: { screen: coming(`The ${kind} will stand here.`), options: header } },
    { presentation: 'modal' },
  );

const { MatchPageHeader, ComparePageHeader } = themeProvider.views;
/**
 * Used by two routes. Only `ScanHistory` picks its title by `historyScreenMode` and can show the
 * edit button.
 */
const history = coming('Your scans and comparisons will stand here.');
/**
 * `DeviceReady` and `Calibrate` both lead to this page, with the same header.
 */
const device = coming('Here you will see and calibrate your instrument.');
/**
 * `Brantix1CalibrationScreen` puts a cancel button above this page, `CalibrationScreen` a close
 * button.
 */
const tileCalibration = coming('Here you will calibrate your instrument on its tiles.');

/** Everything that the root stack can show above the main tabs. */
export const rootModalScreens: Routes = {
  PDF: { screen: coming('The document will stand here.'), options: cancel('Viewing PDF') },
  PreOnboarding: {
    // The option is looked up on each render, not when the table is built. An edition without this
    // welcome gets an empty page, since the route itself exists in any case.
    screen: () => (themeProvider.options.preOnboarding ? <TolvaneWelcomeScreen /> : null),
    options: none,
  },
  Filters: { screen: filters, options: none },
  Onboarding: { screen: Onboarding, options: plain(() => strings.page_titles.getting_started) },
  PelmontExactMatch: {
    screen: nestedStack({
      PelmontExactMatchMain: {
        screen: coming('Your custom colour will stand here.'),
        options: close('Your Custom Color', seeThrough),
      },
    }),
    options: none,
  },
  ScanHistory: {
    screen: history,
    options: close(
      (props) =>
        paramsOf(props).historyScreenMode === 'inspectionHistory'
          ? strings.inspection.inspect_history
          : strings.inspection.scan_history,
      historyHeader,
    ),
  },
  InspectionHistory: { screen: history, options: close(() => strings.inspection.scan_history) },
  Dudurur: {
    screen: nestedStack({
      Dudurur: {
        screen: coming('Rooms and ideas for your colour will stand here.'),
        options: close(() => strings.page_titles.inspirations),
      },
    }),
    options: none,
  },
  ProductDetail: { screen: productDetail, options: none },
  SinglePaletteScreen: { screen: singlePalette, options: none },
  PaletteItemDetailModal: { screen: paletteItemDetail, options: none },
  MirvoDisclaimers: {
    screen: coming('The disclaimers will stand here.'),
    options: close('Important Disclaimers'),
  },
  DownloadProducts: {
    screen: DownloadView,
    options: cancel(
      () => strings.page_titles.download_products,
      ({ navigation }) => ({
        // Spread after the options of `cancel`, so this button replaces theirs and the download is
        // left through `leaveDownload`.
        headerLeft: () => <CancelNavButton onPress={() => leaveDownload(navigation)} />,
      }),
    ),
  },
  SQLiteDownload: {
    screen: coming('The download of the search database will stand here.'),
    options: cancel(() => strings.page_titles.download_products),
  },
  SelectSubscription: {
    screen: SelectSubscriptionScreen,
    options: cancel(() => strings.user_profile.select_package, searchButton),
  },
  BrandSelectionScreen: {
    screen: BrandSelectionScreen,
    options: plain(
      () => strings.page_titles.select_brands,
      (props) => ({
        // Both lines are needed: the first draws nothing at the left, the second hides the stack's
        // own back button. The header then offers the check mark alone.
        headerLeft: () => null,
        headerBackVisible: false,
        // The screen must leave `handleDone` in its parameters; the page is not closed from here.
        headerRight: () => <NavCheckButton onPress={() => callParam(props, 'handleDone')} />,
      }),
    ),
  },
  SharedPalettePreview: {
    screen: shared(
      'shared folder',
      close(() => strings.palettes.shared_palette),
    ),
    options: none,
  },
  SharedItemPreview: { screen: shared('shared colour', close('Shared Item')), options: none },
  Help: { screen: help, options: none },
  RootContactSupport: {
    screen: ConditionalContactSupportScreen,
    options: close(textParam('headerTitle', contactSupportTitle), submitButton('handleSubmit')),
  },
  BrowseColors: {
    screen: nestedStack({
      BrowseColors: {
        screen: coming('Here you will browse the colours.'),
        options: close('Browse Colours'),
      },
    }),
    options: none,
  },
  InternalCalibrationTileTester: {
    screen: nestedStack({
      TileSpotCheck: {
        screen: coming('The check of factory tiles will stand here.'),
        options: close(() => strings.page_titles.internal_calibration_tile),
      },
    }),
    options: none,
  },
  Settings: { screen: settings, options: none },
  SaveToExistingPalette: {
    screen: coming('Here you will save a colour to a folder.'),
    options: close(() => strings.products.save_to_folder, { ...searchButton, presentation: 'pageSheet' }),
  },
  RenameOrCreateFolder: {
    screen: coming('Here you will name the folder and take notes.'),
    options: cancel(() => strings.palettes.edit_saved_folder, ownTitleComponent),
  },
  RenameOrCreatePaletteItem: {
    screen: coming('Here you will name the colour and take notes.'),
    options: cancel(() => strings.buttons.edit, { ...opaque(), headerShadowVisible: false }),
  },
  Connect: {
    screen: nestedStack({
      ConnectScreen: {
        screen: coming('Here you will connect your instrument.'),
        options: close(() => strings.color_sensor.get_connected),
      },
    }),
    options: none,
  },
  DeviceReady: { screen: device, options: close(() => strings.page_titles.manage_device) },
  Calibrate: { screen: device, options: close(() => strings.page_titles.manage_device) },
  Brantix1CalibrationScreen: {
    screen: tileCalibration,
    options: plain(() => strings.color_sensor.calibrate_device, { headerLeft: () => <CancelNavButton /> }),
  },
  CloseShutterForCalibration: {
    screen: coming('Here you will close the shutter and calibrate.'),
    options: plain(
      () => strings.color_sensor.calibrate_device,
      (props) => ({
        // Outside the connect flow `onPress` is undefined and the button keeps its own behaviour.
        // Within it, the route's key finds this page in the stack: with Connect directly below, as
        // in [Home, Connect, this page], two pages are popped and Home remains; with any other
        // page below, just one is.
        headerLeft: () => (
          <CancelNavButton
            onPress={
              paramsOf(props).isConnectionFlow
                ? () => leaveShutterCalibration(props.navigation, props.route.key)
                : undefined
            }
          />
        ),
      }),
    ),
  },
  'ShutterNotice-Screen': {
    screen: coming('How to open the shutter will stand here.'),
    options: plain('', { ...closeButtonAtLeft, headerTitle: () => <MatchPageHeader /> }),
  },
  AccountDetail: {
    screen: nestedStack(
      {
        AccountDetail: {
          screen: accountDetail,
          options: close(() => strings.page_titles.account_details),
        },
        SelectSubscription: selectSubscription,
      },
      { presentation: 'modal' },
    ),
    options: none,
  },
  UpdateSplash: {
    screen: coming('What is new in this version will stand here.'),
    options: close(
      () => strings.page_titles.release_notes,
      (props) => ({
        headerLeft: () => (
          <CloseNavButton
            onPress={() => {
              // Leaving comes first. Were the callback to open a page before this, `goBack` would
              // close that page instead of this one.
              props.navigation.goBack();
              callParam(props, 'onUpdateSplashDismiss');
            }}
          />
        ),
      }),
    ),
  },
  QuestionAnswer: {
    screen: coming('The answer to your question will stand here.'),
    options: cancel(() => strings.page_titles.help),
  },
  LibraryManager: {
    screen: nestedStack({
      LibraryManager: {
        screen: coming('Your own colour libraries will stand here.'),
        options: close(() => strings.page_titles.library_manager),
      },
    }),
    options: none,
  },
  ChromaChecker: {
    screen: nestedStack({
      ChromaChecker: {
        screen: coming('Print inspections will stand here.'),
        options: close('ChromaChecker'),
      },
    }),
    options: none,
  },
  OrvikNavigator: {
    screen: coming('The wheel and the triangle of the Orvik notation will stand here.'),
    options: close(() => strings.page_titles.orvik_navigator, { ...opaque(), ...coversScreen }),
  },
  CalibrationScreen: {
    screen: tileCalibration,
    options: close(() => strings.color_sensor.calibrate_device),
  },
  Brantix3VerificationScreen: {
    screen: coming('Here you will verify your instrument on its reference tiles.'),
    options: close(() => strings.color_sensor.verify_reference_tile),
  },
  AppFeedback: {
    screen: coming('Here you will tell us what you think of the app.'),
    options: close('Feedback', submitButton('handleFeedbackSubmit')),
  },
  POStoreFinder: {
    screen: coming('The map of stores will stand here.'),
    options: close(() => strings.page_titles.store_locator),
  },
  CompareDetails: {
    screen: coming('The details of a comparison will stand here.'),
    options: close(() => strings.products.details_section_header, opaque(card.background)),
  },
  WallPainter: {
    screen: coming('Here you will paint a wall on a photo.'),
    options: plain('', (props) => ({
      ...coversScreen,
      ...buttonsOnly,
      headerTintColor: '#FFFFFF',
      // The default applies only where the header passes no tint, and keeps the button white like
      // `headerTintColor`. As the swipe is off here, this button is the header's way out.
      headerLeft: ({ tintColor = '#FFFFFF' }) => (
        <CloseNavButton tintColor={tintColor} onPress={() => props.navigation.goBack()} />
      ),
    })),
  },
  InspectModal: {
    screen: coming('The comparison of two colours will stand here.'),
    options: close('Compare', { ...opaque(), headerTitle: () => <ComparePageHeader /> }),
  },
  BatteryChargingHelp: {
    screen: coming('How to charge your instrument will stand here.'),
    options: close(() => strings.color_sensor.charge_device),
  },
};
