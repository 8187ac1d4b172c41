/*
 * Hands the user and the chosen package to the store, each with its own action. The user is copied
 * field by field, so a field assigned on the account later reaches the views only through another
 * call.
 */
import type { PackageFeature, ProductSubscription } from '@/app/state/ProductSubscription';
import type { UserSnapshot } from '@/app/state/slices/userInfo';
import { store } from '@/app/state/store';

type ShownUser = Omit<UserSnapshot, 'user_features'> & { user_features: PackageFeature[] };

/** Makes the views that show the user draw again. */
export const updateStoreUser = (user?: ShownUser): void => {
  // Without a user the store gets null. A feature without an id gets an empty text.
  const userInfo = user
    ? {
        user_features: user.user_features.map(({ id = '', name }) => ({ id, name })),
        session: user.session,
        active_subscription: user.active_subscription,
        isAuthed: user.isAuthed,
      }
    : null;
  store.dispatch({ type: 'UPDATE_USER', userInfo });
};

export const setProductSubscription = (productSubscription?: ProductSubscription): void => {
  store.dispatch({ type: 'SET_PRODUCT_SUBSCRIPTION', productSubscription });
};
