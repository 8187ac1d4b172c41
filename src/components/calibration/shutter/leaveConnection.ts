import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { leaveShutterCalibration } from './leaveShutterCalibration';

/**
 * Gives up an instrument that can't be calibrated while it connects. The pages go first: the one for the calibration
 * closes by itself when the instrument is gone, and the connect flow would stay.
 */
export async function leaveConnection(
  navigation: NavigationProp<ParamListBase>,
  routeKey: string,
): Promise<void> {
  leaveShutterCalibration(navigation, routeKey);
  await AppConnectionManager.unpair().catch(() => {});
}
