/*
 * Shows a charge as one of five pictures, tinted by how urgent it is. The props come last, so a
 * caller can override size and color.
 */
import { Icons } from '@/res/Images';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale } from '@/theme/scaling';
import { GetVIcon, type GetVIconProps } from './GetVIcon';

interface BatteryProps extends GetVIconProps {
  /** Percent. */
  batteryLevel: number;
}

export const Battery = ({ batteryLevel, ...props }: BatteryProps) => (
  <GetVIcon src={picture(batteryLevel)} color={color(batteryLevel)} size={scale(24)} {...props} />
);

/**
 * A level of 5 is already yellow and one of 15 already green.
 */
function color(level: number) {
  if (level < 5) return brantixColorDefs.red;
  return level < 15 ? brantixColorDefs.yellow : brantixColorDefs.green;
}

/**
 * The limits lie midway between the pictures' levels, so the nearest one shows: 40 gives the 50
 * picture. A level right on a limit gets the lower one.
 */
function picture(level: number) {
  if (level > 87.5) return Icons.battery100;
  if (level > 62.5) return Icons.battery75;
  if (level > 37.5) return Icons.battery50;
  return level > 12.5 ? Icons.battery25 : Icons.battery0;
}
