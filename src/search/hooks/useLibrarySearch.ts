/*
 * Searches one fixed library beside the active package, in the editions that have it. The package
 * number picks a subscription of the current user, whose filters and mode reach usePackageSearch
 * as functions called later. Without a number or a subscription the library id stays undefined, so
 * the filters count as loading and no question is asked.
 */
import { findPackage } from '@/account/packageChoice';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import type { OnlineMode, ProductFilterSet } from '@/color/ProductFilterSet';
import { themeManager } from '@/theme/themeManager';
import {
  loadOnlineRalFilterSet,
  loadOrvikFilterSet,
  ORVIK_BRANTIX_PACKAGE,
  ralPackageId,
} from '../filters/libraryFilterSets';
import { onlineModeForSub } from '../packages/onlineModeForSub';
import type { Question } from './Question';
import { useLibraryFilters } from './useLibraryFilters';
import { usePackageSearch } from './usePackageSearch';

interface Library<Filters> {
  /** None where the edition doesn't search it. */
  packageId?: number;
  /**
   * Called only when the user has a subscription to the package.
   */
  loadFilters(library: ProductSubscription): Promise<Filters>;
  findMode(library: ProductSubscription): Promise<OnlineMode>;
}

/** Searches a library of its own, whichever package is active. */
function useLibrarySearch<Filters extends ProductFilterSet>(
  question: Question,
  { packageId, loadFilters, findMode }: Library<Filters>,
) {
  const { subscriptions } = useCurrentUser();
  const library = packageId === undefined ? undefined : findPackage(subscriptions, packageId);
  // The id of the subscription, not the package number, tells one library's filters from
  // another's. The latest set is not handed to loadFilters, so each load starts afresh.
  const filters = useLibraryFilters(
    library && String(library.id),
    async () => library && loadFilters(library),
  );
  return usePackageSearch(question, {
    library,
    filters,
    findMode: async () => (library ? findMode(library) : 'online'),
  });
}

/** The RAL library of the Color Zephor edition. */
export const useRalSearch = (question: Question) =>
  useLibrarySearch(question, {
    packageId: themeManager.isColorZephor ? ralPackageId() : undefined,
    loadFilters: loadOnlineRalFilterSet,
    findMode: async () => 'online',
  });

/** The Orvik library of the Brantix edition. */
export const useOrvikSearch = (question: Question) =>
  useLibrarySearch(question, {
    packageId: themeManager.isBrantix ? ORVIK_BRANTIX_PACKAGE.package_id : undefined,
    loadFilters: loadOrvikFilterSet,
    // The same call picks the mode of the filters in loadOrvikFilterSet.
    findMode: async (library) => (await onlineModeForSub(library))[0],
  });
