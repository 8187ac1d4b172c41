/*
 * Chooses a picture by the device type found for a scan's model and draws it as an icon at a
 * scaled size. The color is handed on for each picture, along with noTint for those that set it.
 */
import type { ColorValue } from 'react-native';
import { ModelDetector } from '@/color-science/ModelDetector';
import { Devices, Icons } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { GetVIcon, type GetVIconProps } from '@/ui/icons/GetVIcon';
import { hasLegacyCards } from './hasLegacyCards';

function pictureOf(model?: string): Pick<GetVIconProps, 'src' | 'noTint'> {
  switch (ModelDetector.deviceType(model)) {
    case 'brantix_3':
      return { src: Devices.brantix3, noTint: true };
    case 'color_zephor_3':
      return { src: Devices.cz3, noTint: true };
    case 'color_zephor_2':
      return { src: Devices.vandrelMatchProLine };
    case 'color_zephor_pro':
      return { src: Devices.colorZephorPro };
    case 'zephor':
      return { src: Devices.colorZephorMenuIcon };
    case 'cz1v2':
      // This type has a picture of its own only beside the legacy cards. Otherwise it shares that
      // of color_zephor_pro.
      return { src: hasLegacyCards() ? Devices.cz1v2 : Devices.colorZephorPro };
    default:
      // Any type without a case above ends here.
      return { src: Icons.brantixLine };
  }
}

interface HistoryDeviceIconProps {
  model?: string;
  size: number;
  color: ColorValue;
}

/** The instrument that took a scan. */
export const HistoryDeviceIcon = ({ model, size, color }: HistoryDeviceIconProps) => (
  <GetVIcon {...pictureOf(model)} size={scale(size)} color={color} />
);
