import { CurrentUser } from '@/account/CurrentUser';
import { themeManager } from '@/theme/themeManager';

/** Quality control is for editions that have it, and synced for accounts that others can know. */
export const qcSyncEnabled = (): boolean => themeManager.shouldEnableQCFeatures && !CurrentUser.isAnonymous;
