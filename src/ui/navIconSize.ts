/*
 * An icon size, put through `scale` once when the module loads.
 */
import { scale } from '@/theme/scaling';

export const NAV_ICON_SIZE = scale(18);
