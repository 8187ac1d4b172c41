import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { ColorReadingCaptureType } from '@/app/tracking/eventTypes';
import type { ColorReading } from '@/color/ColorReading';
import { DeviceScanManager } from '../DeviceScanManager';
import { showScanErrorAlert } from '../showScanErrorAlert';
import { takeScan } from './takeScan';

/** What a page does with the scans of the instrument's own button. */
export interface DeviceButtonListener {
  onScanStarted?(): void;
  onScan?(reading: ColorReading): void;
  onScanError?(error: unknown): void;
  /** Scan also while the instrument rests. */
  disableCooldown?: boolean;
}

/** Takes a press that nobody has taken yet. One that comes too early is dropped without a word. */
export async function scanOnButtonPress(
  findListener: () => DeviceButtonListener,
  excludedModels: readonly string[] = [],
): Promise<void> {
  const { deviceButtonPressed, deviceScanCooldown, connectedDeviceInfo } = store.getState().device;
  if (!deviceButtonPressed) return;
  storeActions.clearButtonPress();
  const { disableCooldown = false, onScanStarted } = findListener();
  const isResting = deviceScanCooldown > 0 && !disableCooldown;
  const isExcluded = excludedModels.includes(connectedDeviceInfo?.model.name ?? '');
  if (isResting || isExcluded || DeviceScanManager.isScanning) return;
  onScanStarted?.();
  try {
    const reading = await takeScan({ disableCooldown }, ColorReadingCaptureType.HardwareButtonTriggered);
    findListener().onScan?.(reading);
  } catch (error) {
    showScanErrorAlert(error);
    findListener().onScanError?.(error);
  }
}
