import { storeActions } from '@/app/state/storeActions';
import type { Colorimeter } from '../Colorimeter';
import { ConnectionManager } from '../ConnectionManager';

/** What a Brantix 3 measures in, as its readings tell. Null before the first one, and for other instruments. */
type Batches = readonly string[] | null;

let batchesOfDevices = new WeakMap<Colorimeter, Batches>();

export const supportedBatchesForDevice = (device: Colorimeter): Batches =>
  batchesOfDevices.get(device) ?? null;

/** Keeps the batches of a reading, unless its instrument is no longer the connected one. */
export function captureSupportedBatchesForCurrentDevice(device: Colorimeter, batches: string[]): void {
  if (device !== ConnectionManager.connectedDevice) return;
  batchesOfDevices.set(device, device.isBrantix3() ? batches : null);
  storeActions.setConnectedDeviceSupportedBatches(supportedBatchesForDevice(device));
}

export const resetSupportedBatchesRegistry = (): void => {
  batchesOfDevices = new WeakMap();
};
