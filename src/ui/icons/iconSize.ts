import { host } from '@/platform/host';
import { moderateScale, scale } from '@/theme/scaling';

/** Icons grow with the screen's width on Android, and more gently on iOS. */
export const iconSize = (size: number): number => (host.os === 'ios' ? moderateScale(size) : scale(size));
