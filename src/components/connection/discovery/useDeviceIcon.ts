/*
 * Picks the picture of a device type, and the height to draw it at, from one of two tables chosen
 * by isPelmont.
 */
import type { DimensionValue, ImageSourcePropType } from 'react-native';
import { Connection, Devices } from '@/res/Images';
import { themeManager } from '@/theme/themeManager';

interface DeviceIcon {
  deviceImageSource: ImageSourcePropType;
  imageHeight: DimensionValue;
}

const images: Record<string, ImageSourcePropType | undefined> = {
  zephor: Connection.zephorLineBasic,
  brantix_3: Connection.colorZephor2,
  color_zephor_2: Connection.colorZephor2,
  color_zephor_3: Devices.cz3,
  color_zephor_pro: Devices.colorZephorProDark,
  cz1v2: Devices.cz1v2,
};

/**
 * The spread has to come first so that the entries after it replace the shared ones;
 * color_zephor_pro isn't replaced and keeps its picture.
 */
const pelmontImages: typeof images = {
  ...images,
  zephor: Devices.colorZephorMenuIcon,
  brantix_3: Devices.vandrelMatchProLine,
  color_zephor_2: Devices.vandrelMatchProLine,
  color_zephor_3: Devices.tolvaneLine,
  cz1v2: Devices.vandrelMatchProLine,
};

/** The small picture of a device type in the list of instruments nearby. */
export function useDeviceIcon(deviceType: string): DeviceIcon {
  const known = themeManager.isPelmont ? pelmontImages : images;
  // A type that the chosen table doesn't know gets the same fallback drawing in both cases.
  return {
    deviceImageSource: known[deviceType] ?? Connection.brantixLineBasic,
    imageHeight: deviceType === 'zephor' ? '68%' : '100%',
  };
}
