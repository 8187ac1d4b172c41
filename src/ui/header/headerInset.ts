import { device } from '@/platform/device';
import { host } from '@/platform/host';
import { verticalScale } from '@/theme/scaling';

const insetBelow = (headerHeight: number): number => (host.os === 'ios' ? headerHeight + 50 : 0);

/** Height of a page header on iOS. */
export let HEADER_HEIGHT = verticalScale(50);

/** What a page leaves free under the see-through header of iOS. */
export let TRANSPARENT_HEADER_INSET = insetBelow(HEADER_HEIGHT);

// Answered long before the first page is drawn.
void device.runsOnMac().then((isMac) => {
  if (!isMac) return;
  HEADER_HEIGHT = verticalScale(75);
  TRANSPARENT_HEADER_INSET = insetBelow(HEADER_HEIGHT);
});
