/*
 * Finds the picture for an instrument from its device type and the edition of the app. Despite its
 * name it calls no React hook; the edition is read from `themeManager` at each call.
 */
import type { ImageSourcePropType } from 'react-native';
import { Connection, Devices } from '@/res/Images';
import { themeManager } from '@/theme/themeManager';

/**
 * The first edition that matches wins, and without a match it is the `cz3` picture.
 */
function editionDefault(): ImageSourcePropType {
  if (themeManager.isPelmont) return Devices.tolvaneDevice;
  if (themeManager.isNorvette) return Connection.colorZephor2;
  if (themeManager.isBrantix) return Devices.brantix3;
  return themeManager.isDaxmoor ? Connection.brantixLineBasic : Devices.cz3;
}

/** The picture of an instrument by its device type; without a known one the instrument of the edition. */
export function useDeviceImageSource(deviceType?: string | null): ImageSourcePropType {
  // Pelmont shows several of the same device types with pictures of its own, so 'cz1v2' gives
  // `vandrelMatchPro` there and `cz1v2` elsewhere.
  const { isPelmont } = themeManager;
  switch (deviceType) {
    case 'color_zephor_3':
      return isPelmont ? Devices.tolvaneDevice : Devices.cz3;
    case 'brantix_3':
      return Devices.brantix3;
    case 'color_zephor_2':
      return isPelmont ? Devices.vandrelMatchPro : Connection.colorZephor2;
    case 'color_zephor_pro':
      return Devices.colorZephorProDark;
    case 'cz1v2':
      return isPelmont ? Devices.vandrelMatchPro : Devices.cz1v2;
    case 'zephor':
      return isPelmont ? Devices.vandrelMatch : Connection.zephorLineBasic;
    case 'brantix_print':
      return Devices.brantix2Dark;
    case 'brantix':
      return Connection.brantixLineBasic;
    // Null, undefined and unknown types all end here.
    default:
      return editionDefault();
  }
}
