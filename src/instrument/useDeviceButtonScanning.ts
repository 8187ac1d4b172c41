import { type DeviceButtonListener, scanOnButtonPress } from './scanning/scanOnButtonPress';
import { useDeviceButtonPresses } from './scanning/useDeviceButtonPresses';

/** Lets the instrument's own button scan for the page while the user is on it. */
export function useDeviceButtonScanning(listener: DeviceButtonListener): void {
  useDeviceButtonPresses(() => void scanOnButtonPress(() => listener));
}
