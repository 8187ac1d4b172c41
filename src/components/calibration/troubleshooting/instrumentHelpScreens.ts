import { CloseShutterForCalibrationScreen } from '../shutter/CloseShutterForCalibrationScreen';
import { BrantixCalibration } from '../tiles/BrantixCalibration';
import { ConnectionHelp } from './ConnectionHelp';

/** Pages on instruments that several stacks have. */
export const instrumentHelpScreens = {
  DeviceConnectionHelpScreen: ConnectionHelp,
  BrantixCalibrationScreen: BrantixCalibration,
  CloseShutterForCalibrationScreen,
};
