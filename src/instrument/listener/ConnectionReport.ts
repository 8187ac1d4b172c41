import type { DeviceConnectionStatus } from '@/app/state/DeviceConnectionStatus';
import type { Colorimeter } from '../Colorimeter';

/** One state that the connection came into, with the instrument that was connected then. */
export interface ConnectionReport<Device extends Colorimeter | null = Colorimeter> {
  info: DeviceConnectionStatus;
  device: Device;
  /** False as soon as a later state came, or the instrument went. Ask it after each wait. */
  isCurrent(): boolean;
}
