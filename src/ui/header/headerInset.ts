import { device } from '@/platform/device';
import { host } from '@/platform/host';
import { verticalScale } from '@/theme/scaling';

const insetBelow = (headerHeight: number): number => (host.os === 'ios' ? headerHeight + 50 : 0);

/** What a page leaves free under the see-through header of iOS. */
export let TRANSPARENT_HEADER_INSET = insetBelow(verticalScale(50));

// Headers are higher on a Mac. Answered long before the first page is drawn.
void device.runsOnMac().then((isMac) => {
  if (isMac) TRANSPARENT_HEADER_INSET = insetBelow(verticalScale(75));
});
