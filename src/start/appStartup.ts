import { updateAppReviewState } from '@/app/review/updateAppReviewState';
import { initAppSettings } from '@/app/settings/initAppSettings';
import { initCMYK } from '@/app/settings/initCMYK';
import { fetchCollections } from '@/app/state/fetchCollections';
import { store } from '@/app/state/store';
import { initOneSignal } from '@/app/tracking/pushRegistration';
import { cleanExportsDir } from '@/export/exportFiles';
import { initTranslations } from '@/i18n/translate';
import { loadTypeface } from '@/res/loadTypeface';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { restoreUser } from './restoreUser';

/** Each step needs what the earlier ones have prepared; the first failure ends the sequence. */
export async function appStartup(): Promise<void> {
  // The other editions never read the notations, and mixing their colours takes a while.
  if (themeProvider.options.orvikNavigator) store.dispatch(fetchCollections());
  initOneSignal();
  initTranslations();
  // Texts show in the phone's typeface without it.
  if (themeManager.isPelmont) await loadTypeface().catch(() => {});
  await cleanExportsDir();
  await restoreUser();
  await initAppSettings();
  await initCMYK();
  await updateAppReviewState.incrementAppLaunches();
}
