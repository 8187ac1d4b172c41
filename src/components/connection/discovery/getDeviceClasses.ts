import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { themeProvider } from '@/theme/themeManager';

/** The kinds of instruments that the edition offers for pairing. */
export function getDeviceClasses(): DeviceTypeId[] {
  const { allowedHardware, hiddenHardwareOnConnectionScreen = [] } = themeProvider.options;
  return allowedHardware.filter((type) => !hiddenHardwareOnConnectionScreen.includes(type));
}
