import { scale } from '@/theme/scaling';

export const NAV_ICON_SIZE = scale(18);

/** The least height of a header button that a thumb hits. */
export const NAV_TARGET_HEIGHT = 44;
