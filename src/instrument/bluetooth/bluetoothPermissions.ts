import { strings } from '@/i18n/strings';
import type { Rationale } from '@/platform/permissions/types';

interface WantedPermission {
  name: string;
  rationale?: Rationale;
  /** Instruments can be found without it. */
  isOptional?: boolean;
}

const locationRationale = (): Rationale => ({
  title: strings.color_sensor.location_services_rationale_title,
  message: strings.color_sensor.location_services_rationale_message,
  buttonPositive: strings.buttons.ok,
});

/** What an Android phone is asked for before the app looks for instruments, in this order. */
export function bluetoothPermissions(apiLevel: number): WantedPermission[] {
  if (apiLevel < 23) return [];
  if (apiLevel >= 31) {
    return [{ name: 'android.permission.BLUETOOTH_CONNECT' }, { name: 'android.permission.BLUETOOTH_SCAN' }];
  }
  const rationale = locationRationale();
  return [
    { name: 'android.permission.ACCESS_COARSE_LOCATION', rationale },
    { name: 'android.permission.ACCESS_FINE_LOCATION', rationale },
    { name: 'android.permission.WRITE_EXTERNAL_STORAGE', isOptional: true },
  ];
}
