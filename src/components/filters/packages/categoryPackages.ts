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

type Packages = Pick<typeof CurrentUser, 'sortedSubscriptions' | 'active_subscription'>;

const isCategory = ({ is_platform_default, package_id }: ProductSubscription) =>
  is_platform_default || package_id === PAINT_AND_COATINGS_PACKAGE_ID;

/** The platform's packages by name: paints first, then standards. */
export const categoryPackages = (user: Packages): ProductSubscription[] =>
  byName(user.sortedSubscriptions().filter(isCategory));

/** Those that the user can switch to, also when one is named like the active one. */
export const otherCategoryPackages = (user: Packages): ProductSubscription[] =>
  byName(
    user
      .sortedSubscriptions()
      .filter(isCategory)
      .filter(({ package_id }) => package_id !== user.active_subscription?.package_id),
  );

function byName(packages: ProductSubscription[]): ProductSubscription[] {
  return packages
    .filter(
      (subscription) => packages.find((other) => nameOf(other) === nameOf(subscription)) === subscription,
    )
    .sort((a, b) => groupOf(a) - groupOf(b));
}

/** Starts the app anew with another package. A failure leaves the list as it is. */
export const activatePackage = (subscription: ProductSubscription, restart: () => void): void =>
  void CurrentUser.setActiveSubscription(subscription).then(
    () => restart(),
    () => {},
  );
