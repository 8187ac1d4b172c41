/*
 * Loads filter sets for libraries that can be searched beside the active package, in classes that
 * know how to load themselves again. The loaders go through loadSubscriptionFilterSet, which
 * prefers a stored set to asking ProductManager, and hand its parts to the constructor of their
 * class. A reset goes the other way: the class looks up its package among the current user's
 * subscriptions and calls its loader.
 */
import { CurrentUser } from '@/account/CurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { type OnlineMode, ProductFilterSet } from '@/color/ProductFilterSet';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { onlineModeForSub } from '../packages/onlineModeForSub';
import { ProductManager } from '../packages/ProductManager';
import { readStoredFilterSet } from './storedFilterSet';

type Package = Pick<ProductSubscription, 'id' | 'package_id'>;

export const ORVIK_BRANTIX_PACKAGE = { package_id: 1963 };

/** The Falcrest edition has a RAL library of its own. */
export const ralPackageId = () => (themeManager.isFalcrest ? 2416 : 2267);

const findPackage = (packageId: number) =>
  CurrentUser.subscriptions.find(({ package_id }) => package_id === packageId);

/** The filters of a package that need not be the active one. */
export async function loadSubscriptionFilterSet({
  id,
  package_id,
  online_mode = 'online',
}: Package & { online_mode?: OnlineMode }) {
  // This key is built from mode and package, such as 'offline-1963', while filterSetKey uses the
  // id of the subscription.
  const stored = themeProvider.options.clearFiltersOnAppClose
    ? undefined
    : await readStoredFilterSet(`${online_mode}-${package_id}`);
  const fs =
    stored ??
    (await ProductManager.fetchAllFilters({
      isInspirationFilterSet: false,
      online_mode,
      package_id: String(package_id),
      subscription_id: String(id),
    }));
  return { fs, allFilters: fs.allFilters, productManager: ProductManager };
}

/** A set whose filters come from a library of its own, whichever package is active. */
abstract class LibraryFilterSet extends ProductFilterSet {
  /**
   * Gives undefined when the user has no subscription to the library, and reset then leaves the
   * set unchanged.
   */
  protected abstract reload(): Promise<ProductFilterSet | undefined>;

  /** The library itself decides between online and offline. */
  override async reset(): Promise<void> {
    const fresh = await this.reload();
    if (!fresh) return;
    this.online_mode = fresh.online_mode;
    this.availableFilters = fresh.availableFilters;
    this.allFilters = fresh.allFilters;
    // A set that comes from storage can bring a choice with it, so the choice is emptied here and
    // not copied like the rest.
    this.selectedFilters = [];
  }
}

export class RalProductFilterSet extends LibraryFilterSet {
  protected async reload() {
    const library = findPackage(ralPackageId());
    return library && loadOnlineRalFilterSet(library);
  }

  override clone(): RalProductFilterSet {
    // The copy keeps this class, so its own reset still goes to the RAL library.
    return new RalProductFilterSet(this, this.allFilters, this.productManager);
  }
}

export class OrvikProductFilterSet extends LibraryFilterSet {
  protected async reload() {
    const library = findPackage(ORVIK_BRANTIX_PACKAGE.package_id);
    return library && loadOrvikFilterSet(library);
  }

  override clone(): OrvikProductFilterSet {
    return new OrvikProductFilterSet(this, this.allFilters, this.productManager);
  }
}

export async function loadOnlineRalFilterSet(library: Package): Promise<RalProductFilterSet> {
  const { fs, allFilters, productManager } = await loadSubscriptionFilterSet(library);
  return new RalProductFilterSet(fs, allFilters, productManager);
}

async function orvikFilterSet(library: Package, online_mode: OnlineMode): Promise<OrvikProductFilterSet> {
  // Just these two fields are passed on, so the mode is the one given as argument.
  const { id, package_id } = library;
  const { fs, allFilters, productManager } = await loadSubscriptionFilterSet({ id, package_id, online_mode });
  return new OrvikProductFilterSet(fs, allFilters, productManager);
}

/**
 * Brantix alone asks which mode applies, and takes the first element of the answer. Other editions
 * use 'offline' without asking.
 */
export const loadOrvikFilterSet = async (library: ProductSubscription) =>
  orvikFilterSet(library, themeManager.isBrantix ? (await onlineModeForSub(library))[0] : 'offline');

export const loadOfflineOrvikFilterSet = (library: Package) => orvikFilterSet(library, 'offline');
