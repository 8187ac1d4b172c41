/*
 * Builds the record of an edition that works with a single device, with its colors taken from a
 * builder of its own.
 */
import { Brands } from '@/res/Images';
import { daxmoorColors } from '../colors/daxmoorColors';
import { ShowCurvesMode } from '../Theme';
import type { Edition } from './Edition';

/**
 * `defaultHardware` repeats the one entry of `allowedHardware`, so the two have to change
 * together. `deviceNames` is wider than that list, so a name there does not allow a device. Curves
 * are tied to the same device through `ShowWhenUsingBrantixDevice`.
 */
export const daxmoor = (): Edition => ({
  colors: daxmoorColors(),
  images: { bannerLogo: Brands.daxmoor.logo },
  options: {
    allowedHardware: ['brantix'],
    defaultHardware: 'brantix',
    deviceNames: { brantix: 'Brantix 1', zephor: 'Color Zephor', color_zephor_pro: 'Color Zephor Pro' },
    auth: { allowAnonymousUsers: true, allowAnonymousUsersFullAccess: true },
    defaultIlluminant: 'D65',
    defaultObserver: 'TEN_DEGREE',
    preventChangingIlluminant: true,
    preventChangingObserver: true,
    hideCMYKOptions: true,
    onlineOnly: true,
    productDetails: {
      style: 'modern',
      showCurves: ShowCurvesMode.ShowWhenUsingBrantixDevice,
      hideProductColorValues: true,
    },
    scanDetails: {
      hideScanValuesAndPreventSaving: { defaultValue: true, preventChangingInSettings: true },
    },
    history: { useSeparateHistoryPages: true, ui_style: 'modern' },
    showContact: true,
  },
});
