import type { NavigatorScreenParams } from '@react-navigation/native';
import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { close, closeButtonAtLeft, none, plain } from '@/navigation/headers';
import { nestedStack, paramsOf, type Routes } from '@/navigation/route';
import { themeProvider } from '@/theme/themeManager';
import { CancelNavButton } from '@/ui/header/CancelNavButton';
import { leaveShutterCalibration } from './leaveShutterCalibration';
import { BrantixCalibration } from './tiles/BrantixCalibration';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    DeviceReady: undefined;
    Calibrate: undefined;
    CalibrationScreen: { autoClose?: boolean } | undefined;
    Brantix1CalibrationScreen: undefined;
    Brantix3VerificationScreen: UnsettledParams;
    CloseShutterForCalibration: UnsettledParams;
    'ShutterNotice-Screen': UnsettledParams;
    BatteryChargingHelp: UnsettledParams;
    InternalCalibrationTileTester: NavigatorScreenParams<{ TileSpotCheck: undefined }> | undefined;
    TileSpotCheck: undefined;
  }
}

const { MatchPageHeader } = themeProvider.views;

/** Looking after the connected instrument. */
export const calibrationRoutes: Routes = {
  DeviceReady: { screen: coming('DeviceReady'), options: close(() => strings.page_titles.manage_device) },
  Calibrate: { screen: coming('DeviceReady'), options: close(() => strings.page_titles.manage_device) },
  CalibrationScreen: {
    screen: BrantixCalibration,
    options: close(() => strings.color_sensor.calibrate_device),
  },
  Brantix1CalibrationScreen: {
    screen: BrantixCalibration,
    options: plain(() => strings.color_sensor.calibrate_device, { headerLeft: () => <CancelNavButton /> }),
  },
  Brantix3VerificationScreen: {
    screen: coming('Brantix3VerificationScreen'),
    options: close(() => strings.color_sensor.verify_reference_tile),
  },
  CloseShutterForCalibration: {
    screen: coming('CloseShutterForCalibration'),
    options: plain(
      () => strings.color_sensor.calibrate_device,
      (props) => ({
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
    screen: coming('ShutterNotice-Screen'),
    options: plain('', { ...closeButtonAtLeft, headerTitle: () => <MatchPageHeader /> }),
  },
  BatteryChargingHelp: {
    screen: coming('BatteryChargingHelp'),
    options: close(() => strings.color_sensor.charge_device),
  },
  InternalCalibrationTileTester: {
    screen: nestedStack({
      TileSpotCheck: {
        screen: coming('TileSpotCheck'),
        options: close(() => strings.page_titles.internal_calibration_tile),
      },
    }),
    options: none,
  },
};
