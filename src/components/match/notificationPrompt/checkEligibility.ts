import { fetchAppReviewState } from '@/app/review/appReviewState';
import { push } from '@/platform/push';
import { fetchNotificationPromptState, resetPromptForReEngagement, shouldShowPrompt } from './promptState';

/** "fresh" leads to the system's own question, "settings" to the page where its answer can be changed. */
export type PromptVariant = 'fresh' | 'settings';

/** Whether to ask now, after so many products and comparisons seen since the start of the app. */
export async function checkEligibility(
  productViews: number,
  inspections: number,
): Promise<PromptVariant | null> {
  if (await push.hasPermission()) return null;
  const mostSeen = Math.max(productViews, inspections);
  if (mostSeen <= 2) return null;
  const [state, { app_launches, has_reviewed }] = await Promise.all([
    fetchNotificationPromptState(),
    fetchAppReviewState(),
  ]);
  const isSurveyDue = app_launches >= 3 && !has_reviewed && mostSeen > 10;
  if (isSurveyDue) return null;
  if (state.accepted) {
    // Notices are off by the user's own will, so the question waits as after a refusal.
    await resetPromptForReEngagement();
    return null;
  }
  if (!shouldShowPrompt(state)) return null;
  return state.osPromptShown ? 'settings' : 'fresh';
}
