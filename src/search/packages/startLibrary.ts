import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { store } from '@/app/state/store';
import { nativeModules } from '@/platform/nativeModules';

const showCurvesOverride = { feature_id: 'show_curves_override', data: { model_ids: ['16.2', '16.3'] } };

/** Makes the native colour library answer for this package. */
export const startLibrary = (
  { id, package_id }: Pick<ProductSubscription, 'id' | 'package_id'>,
  showsCurves: boolean,
): Promise<{ has_inspirations: boolean }> =>
  nativeModules.QuilletColor.start({
    device_api_key: config.b2_access_key,
    session_token: CurrentUser.session_token,
    subscription_id: id,
    platform_id: config.platform_id,
    package_id,
    urls: store.getState().app.serviceURLs,
    options: showsCurves ? [showCurvesOverride] : [],
  });
