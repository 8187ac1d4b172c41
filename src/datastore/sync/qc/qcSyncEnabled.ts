import { CurrentUser } from '@/account/CurrentUser';
import { themeManager } from '@/theme/themeManager';

/** Only one edition has quality control, and only for accounts that others can know. */
export const qcSyncEnabled = (): boolean => themeManager.isBrantix && !CurrentUser.isAnonymous;
