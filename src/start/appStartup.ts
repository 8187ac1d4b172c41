import { updateAppReviewState } from '@/app/review/updateAppReviewState';
import { initAppSettings } from '@/app/settings/initAppSettings';
import { initCMYK } from '@/app/settings/initCMYK';
import { initOneSignal } from '@/app/tracking/pushRegistration';
import { cleanExportsDir } from '@/export/exportFiles';
import { initTranslations } from '@/i18n/translate';
import { once } from '@/lib/once';
import { loadTypeface } from '@/res/loadTypeface';
import { themeManager } from '@/theme/themeManager';
import { restoreUser } from './restoreUser';
import { findUnusedFiles, removeFiles } from './unusedFiles';

/** Android may build the app's view anew while a picture is being picked. */
const findUnusedFilesOnce = once(findUnusedFiles);

/** Each step needs what the earlier ones have prepared; the first failure ends the sequence. */
export async function appStartup(): Promise<void> {
  initOneSignal();
  initTranslations();
  // Texts show in the phone's typeface without it.
  if (themeManager.isPelmont) await loadTypeface().catch(() => {});
  await cleanExportsDir();
  await restoreUser();
  await initAppSettings();
  await initCMYK();
  await updateAppReviewState.incrementAppLaunches();
  void removeFiles(await findUnusedFilesOnce());
}
