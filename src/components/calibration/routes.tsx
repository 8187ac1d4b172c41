/*
 * Maps the route names of the calibration area to their screens and header options, and declares
 * the parameters that they take. The outer table holds the pages for managing, calibrating and
 * verifying an instrument; the factory testers' pages sit in a nested stack under
 * InternalCalibrationTileTester. Translated titles are passed as functions, which lets the lookup
 * wait until after this module has loaded. Pages navigate by these names, so a rename has to reach
 * the declaration, the table and the callers.
 */
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { close, closeButtonAtLeft, none, plain } from '@/navigation/headers';
import { nestedStack, paramsOf, type Routes } from '@/navigation/route';
import { themeProvider } from '@/theme/themeManager';
import { CancelNavButton } from '@/ui/header/CancelNavButton';
import { ActivityChooserView } from './factoryTiles/ActivityChooserView';
import { CalibrationTileScanPage } from './factoryTiles/session/CalibrationTileScanPage';
import { CreateSessionPage } from './factoryTiles/session/CreateSessionPage';
import type { TileVerificationSession } from './factoryTiles/session/TileVerificationSession';
import { CalibrationTileSearchView } from './factoryTiles/spotCheck/CalibrationTileSearchView';
import { DeviceReady } from './manage/DeviceReady';
import { leaveConnection } from './shutter/leaveConnection';
import { ShutterClosedNoticeScreen } from './shutter/ShutterClosedNoticeScreen';
import { BatteryChargingHelpScreen } from './troubleshooting/charging/BatteryChargingHelpScreen';
import { instrumentHelpScreens } from './troubleshooting/instrumentHelpScreens';
import { Brantix3Verification } from './verification/Brantix3Verification';

/**
 * Merges these entries into the app's shared RouteParams interface, so that the types of routes
 * from several modules come together in one place. A plain undefined means that a route takes no
 * parameters; a union with undefined means that they may be left out.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /**
     * Has the same screen and title as Calibrate, so a change to the options of one has to be
     * repeated for the other to keep them alike.
     */
    DeviceReady: undefined;
    Calibrate: undefined;
    /**
     * Opens the same screen as Brantix1CalibrationScreen; the two differ in their headers, and
     * only this one declares autoClose.
     */
    CalibrationScreen: { autoClose?: boolean } | undefined;
    Brantix1CalibrationScreen: undefined;
    Brantix3VerificationScreen: undefined;
    /** While an instrument connects, cancelling gives up the connection. */
    CloseShutterForCalibration: { isConnectionFlow?: boolean } | undefined;
    'ShutterNotice-Screen': undefined;
    BatteryChargingHelp: { targetDevice?: DeviceTypeId } | undefined;
    /**
     * The four routes after this one live in its nested stack but are declared flat beside the
     * outer ones, so a name can't be used twice with different parameters.
     */
    InternalCalibrationTileTester: StackOf<'Chooser'>;
    Chooser: undefined;
    CalibrationTileMatcher: undefined;
    'Create-Calibration-Session': undefined;
    'Calibration-Verification-Main': { session: TileVerificationSession };
  }
}

const { BrantixCalibrationScreen, CloseShutterForCalibrationScreen } = instrumentHelpScreens;
/**
 * Read once, while this module loads; a header view that the theme swaps in later isn't picked up.
 */
const { MatchPageHeader } = themeProvider.views;

/** Looking after the connected instrument. */
export const calibrationRoutes: Routes = {
  DeviceReady: { screen: DeviceReady, options: close(() => strings.page_titles.manage_device) },
  Calibrate: { screen: DeviceReady, options: close(() => strings.page_titles.manage_device) },
  CalibrationScreen: {
    screen: BrantixCalibrationScreen,
    options: close(() => strings.color_sensor.calibrate_device),
  },
  Brantix1CalibrationScreen: {
    screen: BrantixCalibrationScreen,
    options: plain(() => strings.color_sensor.calibrate_device, { headerLeft: () => <CancelNavButton /> }),
  },
  Brantix3VerificationScreen: {
    screen: Brantix3Verification,
    options: close(() => strings.color_sensor.verify_reference_tile),
  },
  CloseShutterForCalibration: {
    screen: CloseShutterForCalibrationScreen,
    options: plain(
      () => strings.color_sensor.calibrate_device,
      (props) => ({
        // While an instrument connects, the button calls leaveConnection with the key of this very
        // route, which tells it apart from others of the same name. Otherwise onPress is
        // undefined, and CancelNavButton is left to its own behavior.
        headerLeft: () => (
          <CancelNavButton
            onPress={
              paramsOf(props).isConnectionFlow
                ? () => void leaveConnection(props.navigation, props.route.key)
                : undefined
            }
          />
        ),
      }),
    ),
  },
  'ShutterNotice-Screen': {
    screen: ShutterClosedNoticeScreen,
    options: plain('', { ...closeButtonAtLeft, headerTitle: () => <MatchPageHeader /> }),
  },
  BatteryChargingHelp: {
    screen: BatteryChargingHelpScreen,
    options: close(() => strings.color_sensor.charge_device),
  },
  InternalCalibrationTileTester: {
    screen: nestedStack({
      // For the factory's own testers, in English.
      Chooser: { screen: ActivityChooserView, options: close('Choose Activity') },
      CalibrationTileMatcher: {
        screen: CalibrationTileSearchView,
        options: plain('Calibration Tile Match'),
      },
      'Create-Calibration-Session': {
        screen: CreateSessionPage,
        options: plain('Create Verification Session'),
      },
      'Calibration-Verification-Main': {
        screen: CalibrationTileScanPage,
        options: plain('Scan Calibration Tiles'),
      },
    }),
    options: none,
  },
};
