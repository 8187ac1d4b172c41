import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { store } from '@/app/state/store';
import { nativeModules } from '@/platform/nativeModules';
import { themeManager } from '@/theme/themeManager';

const paintsAndCoatingsPackage = 2131;
const pelmontPackage = 2671;

/** The stored package can be gone from the account since the last start. */
async function replaceLostPackage() {
  const { active_subscription, subscriptions } = CurrentUser;
  if (subscriptions.some(({ id }) => id === active_subscription?.id)) return;
  const preferred = themeManager.isPelmont ? pelmontPackage : paintsAndCoatingsPackage;
  const replacement = subscriptions.find(({ package_id }) => package_id === preferred) ?? subscriptions[0];
  await CurrentUser.setActiveSubscription(replacement);
}

const showsCurves = () => themeManager.isPelmont || themeManager.isColorZephor;
const showCurvesOverride = { data: { model_ids: ['16.2', '16.3'] }, feature_id: 'show_curves_override' };

/** Starts the colour library for the active package. */
export async function initQuilletColor(): Promise<{ has_inspirations: boolean }> {
  if (!CurrentUser.active_subscription?.id) throw new Error('no active subscription');
  await replaceLostPackage();
  const { active_subscription } = CurrentUser;
  const answer = await nativeModules.QuilletColor.start({
    device_api_key: config.b2_access_key,
    session_token: CurrentUser.session_token,
    subscription_id: active_subscription?.id,
    platform_id: config.platform_id,
    package_id: active_subscription?.package_id,
    urls: store.getState().app.serviceURLs,
    options: showsCurves() ? [showCurvesOverride] : [],
  });
  if (CurrentUser.active_subscription) {
    const { has_inspirations } = answer;
    CurrentUser.active_subscription = { ...CurrentUser.active_subscription, has_inspirations };
  }
  await CurrentUser.save();
  return answer;
}
