import { nativeModules } from '@/platform/nativeModules';
import { BluetoothState } from './BluetoothState';

/** Whether the user has nothing to switch on; a radio that is still starting counts as ready. */
export async function isIOSBluetoothReady(): Promise<boolean> {
  const answer = await nativeModules.Colorimeter.fetchBluetoothState?.();
  return answer?.state !== BluetoothState.Unauthorized && answer?.state !== BluetoothState.PoweredOff;
}
