import { device } from '@/platform/device';
import { host } from '@/platform/host';
import { verticalScale } from '@/theme/scaling';

/** Height of a page header on iOS. */
export const HEADER_HEIGHT = verticalScale(device.isOnMac() ? 75 : 50);

/** What a page leaves free under the see-through header of iOS. */
export const TRANSPARENT_HEADER_INSET = host.os === 'ios' ? HEADER_HEIGHT + 50 : 0;
