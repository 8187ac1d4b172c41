import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { isBrantix, isColorZephor, isPelmont } from '@/theme/identity';

export const PAINT_AND_COATINGS_PACKAGE_ID = 2131;
export const PELMONT_PACKAGE_ID = 2671;
const brantixPackageId = 571;

/** Never offered; the edition's own package stands in for them. */
export const HIDDEN_PACKAGE_IDS = [1478, 1479, 1480, 1481, 563, 2133, 2267, 1963, 2416, 2034, 227];

const isHidden = ({ package_id }: ProductSubscription) => HIDDEN_PACKAGE_IDS.includes(package_id);

export const findPackage = (subscriptions: readonly ProductSubscription[], packageId: number) =>
  subscriptions.find(({ package_id }) => package_id === packageId);

/** The service names some packages with null. */
const compareTexts = (a?: string | null, b?: string | null) => {
  const [first, second] = [a ?? '', b ?? ''].map((text) => text.toLowerCase());
  if (first === second) return 0;
  return first < second ? -1 : 1;
};

/** The packages that the user can choose from, in the order of the list that shows them. */
export function offeredPackages(subscriptions: readonly ProductSubscription[]): ProductSubscription[] {
  const offered = subscriptions
    .filter((subscription) => findPackage(subscriptions, subscription.package_id) === subscription)
    .filter((subscription) => !isHidden(subscription))
    .map((subscription) =>
      subscription.package_id === PAINT_AND_COATINGS_PACKAGE_ID
        ? { ...subscription, is_platform_default: true }
        : subscription,
    )
    .sort((a, b) => compareTexts(a.brand_name, b.brand_name) || compareTexts(a.package_name, b.package_name));
  const first = isPelmont() ? findPackage(offered, PELMONT_PACKAGE_ID) : undefined;
  return first ? [first, ...offered.filter((subscription) => subscription !== first)] : offered;
}

function editionPackage(subscriptions: readonly ProductSubscription[]): ProductSubscription | undefined {
  if (isColorZephor()) return findPackage(subscriptions, PAINT_AND_COATINGS_PACKAGE_ID);
  if (isBrantix()) return findPackage(subscriptions, brantixPackageId);
  return isPelmont() ? findPackage(subscriptions, PELMONT_PACKAGE_ID) : undefined;
}

/** The package to use when `target` is asked for. */
export function bestPackageFor(
  target: ProductSubscription | undefined,
  subscriptions: readonly ProductSubscription[],
): ProductSubscription | undefined {
  if (target && !isHidden(target)) return target;
  return (target && editionPackage(subscriptions)) ?? offeredPackages(subscriptions)[0];
}

/** The package to use when the account has lost the active one. */
export const replacementPackage = (
  subscriptions: readonly ProductSubscription[],
): ProductSubscription | undefined =>
  (isColorZephor() ? findPackage(subscriptions, PAINT_AND_COATINGS_PACKAGE_ID) : undefined) ??
  subscriptions.find(({ is_platform_default }) => is_platform_default) ??
  subscriptions[0];
