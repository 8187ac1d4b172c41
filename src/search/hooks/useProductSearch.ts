import { useEffect, useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { useDeltaEType, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useProductSubscription } from '@/app/hooks/useProductSubscription';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import { themeProvider } from '@/theme/themeManager';
import { onlineModeForSub } from '../onlineModeForSub';
import { ProductSearch } from '../ProductSearch';

/** How the user measures and compares at the moment. */
export function useSearchConditions() {
  const [illuminant, observer] = useIlluminantAndObserver();
  return { illuminant, observer, deltaEType: useDeltaEType(), targetBatch: useTargetBatch() };
}

type SearchConditions = ReturnType<typeof useSearchConditions>;

/** Keeps a tab's long-lived request in step with the conditions; searches change it again. */
export function useRequestConditions(search: ProductSearch | undefined, conditions: SearchConditions): void {
  const { illuminant, observer, deltaEType, targetBatch } = conditions;
  useEffect(() => {
    if (!search) return;
    Object.assign(search, {
      targetIlluminant: illuminant,
      targetObserver: observer,
      batchRestriction: targetBatch,
    });
    Object.assign(search.color_search_opts, {
      delta_e: deltaEType,
      disable_adjusted_matching: themeProvider.options.matchResults?.disableAdjustedMatching ?? false,
    });
  }, [search, illuminant, observer, deltaEType, targetBatch]);
}

/** The request of the tab that searches the active package. */
export function useProductSearch() {
  const conditions = useSearchConditions();
  const [productSearch] = useState(() =>
    ProductSearch.ProductSearch(themeProvider.options.onlineOnly ? 'online' : 'offline'),
  );
  const subscription = useProductSubscription();
  useRequestConditions(productSearch, conditions);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another package makes another request.
  useEffect(() => {
    let isOutdated = false;
    productSearch.reset();
    void onlineModeForSub(CurrentUser.active_subscription).then(([mode]) => {
      if (!isOutdated) productSearch.online_mode = mode;
    });
    return () => {
      isOutdated = true;
    };
  }, [productSearch, subscription]);

  return { ...conditions, productSearch };
}
