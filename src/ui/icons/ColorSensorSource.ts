/*
 * Chooses an instrument's picture in three steps: the Pelmont edition's own for no instrument,
 * then a match by device type, then a fallback set by the default hardware.
 */
import type { ImageSourcePropType } from 'react-native';
import { ModelDetector } from '@/color-science/ModelDetector';
import { Devices, Icons } from '@/res/Images';
import { themeManager, themeProvider } from '@/theme/themeManager';

/** The line drawing of an instrument, by its device type or model number. */
export function ColorSensorSource(
  modelOrDeviceType: string | null | undefined = themeProvider.options.defaultHardware,
): ImageSourcePropType {
  // The parameter's default replaces undefined but not null, so null gets here even where a
  // default hardware is set.
  if (themeManager.isPelmont && !modelOrDeviceType) return Devices.vandrelMatchProLine;
  // A model number is first turned into its device type; what the detector doesn't know is tried
  // as a device type itself.
  switch (ModelDetector.deviceType(modelOrDeviceType) ?? modelOrDeviceType) {
    case 'brantix_3':
    case 'color_zephor_2':
    case 'color_zephor_3':
      return Devices.vandrelMatchProLine;
    case 'color_zephor_pro':
    case 'zephor':
      return Devices.colorZephor;
    case 'cz1v2':
      return Devices.cz1v2;
    case 'brantix':
    case 'brantix_print':
      return Icons.brantixLine;
    default:
      return themeProvider.options.defaultHardware === 'brantix' ? Icons.brantixLine : Devices.colorZephor;
  }
}
