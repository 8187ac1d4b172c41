import { CurrentUser } from '@/account/CurrentUser';
import { PAINT_AND_COATINGS_PACKAGE_ID } from '@/account/packageChoice';
import type { ProductSubscription } from '@/app/state/ProductSubscription';

const nameOf = ({ package_name }: ProductSubscription) => package_name.trim().toLowerCase();

/** Two packages of one content have two names; to the user it is one. */
export const displayName = ({ package_name }: ProductSubscription): string =>
  package_name === 'Popular Paints and Coatings' ? 'Paint and Coatings' : package_name;

const groupOf = (subscription: ProductSubscription) => {
  if (nameOf(subscription).includes('paint')) return 0;
  return nameOf(subscription).includes('standards') ? 1 : 2;
};

/** The platform's packages that the user can switch to: paints first, then standards. */
export function categoryPackages(user: Pick<typeof CurrentUser, 'sortedSubscriptions'> = CurrentUser) {
  const packages = user
    .sortedSubscriptions()
    .filter(
      ({ is_platform_default, package_id }) =>
        is_platform_default || package_id === PAINT_AND_COATINGS_PACKAGE_ID,
    );
  return packages
    .filter(
      (subscription) => packages.find((other) => nameOf(other) === nameOf(subscription)) === subscription,
    )
    .sort((a, b) => groupOf(a) - groupOf(b));
}

/** Starts the app anew with another package. A failure leaves the list as it is. */
export const activatePackage = (subscription: ProductSubscription, restart: () => void): void =>
  void CurrentUser.setActiveSubscription(subscription).then(restart, () => {});
