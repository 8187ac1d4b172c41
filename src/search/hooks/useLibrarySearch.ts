import { useEffect, useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { findPackage } from '@/account/packageChoice';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import type { OnlineMode, ProductFilterSet } from '@/color/ProductFilterSet';
import { themeManager } from '@/theme/themeManager';
import {
  loadOnlineRalFilterSet,
  loadOrvikFilterSet,
  ORVIK_BRANTIX_PACKAGE,
  ralPackageId,
} from '../filters/libraryFilterSets';
import { ProductSearch } from '../ProductSearch';
import { useRequestConditions, useSearchConditions } from './useProductSearch';

interface Library<Filters> {
  /** None where the edition has no tab for it. */
  packageId?: number;
  loadFilters(subscription: ProductSubscription): Promise<Filters>;
  mode?: OnlineMode;
}

function searchIn({ id, package_id }: ProductSubscription, mode: OnlineMode): ProductSearch {
  const search = ProductSearch.ProductSearch(mode);
  Object.assign(search.color_search_opts, { subscription_id: String(id), package_id: String(package_id) });
  return search;
}

/** Request and filters of a tab that searches a library of its own, whichever package is active. */
function useLibrarySearch<Filters extends ProductFilterSet>({
  packageId,
  loadFilters,
  mode,
}: Library<Filters>) {
  const conditions = useSearchConditions();
  const [search, setSearch] = useState<ProductSearch>();
  const [filters, setFilters] = useState<Filters>();
  useRequestConditions(search, conditions);

  useEffect(() => {
    const subscription = packageId && findPackage(CurrentUser.subscriptions, packageId);
    if (!subscription) return undefined;
    let isClosed = false;
    loadFilters(subscription).then(
      (loaded) => {
        if (isClosed) return;
        setSearch(searchIn(subscription, mode ?? loaded.online_mode));
        setFilters(loaded);
      },
      // Without filters the tab can't search; it tries again when the page opens anew.
      () => {},
    );
    return () => {
      isClosed = true;
    };
  }, [packageId, loadFilters, mode]);

  return { conditions, search, filters, setFilters };
}

export function useRalSearch() {
  const { conditions, search, filters, setFilters } = useLibrarySearch({
    packageId: themeManager.isColorZephor || themeManager.isFalcrest ? ralPackageId() : undefined,
    loadFilters: loadOnlineRalFilterSet,
    mode: 'online',
  });
  return { ...conditions, ralSearch: search, ralFilters: filters, setRalFilters: setFilters };
}

export function useOrvikSearch() {
  const { conditions, search, filters, setFilters } = useLibrarySearch({
    packageId: themeManager.isBrantix ? ORVIK_BRANTIX_PACKAGE.package_id : undefined,
    loadFilters: loadOrvikFilterSet,
  });
  return { ...conditions, orvikSearch: search, orvikFilters: filters, setOrvikFilters: setFilters };
}
