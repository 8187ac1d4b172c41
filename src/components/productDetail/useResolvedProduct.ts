/*
 * Finds the search result and the scan for a product id and tells when that has failed. The first
 * try is made while the state is set up; if it misses, or the id changes, an effect tries at once,
 * again at the end of the page's transition and a last time after 1000 ms, which reports the
 * failure.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { onTransitionEnd } from '@/navigation/onTransitionEnd';
import { findOpenedProduct, sampleOfOpenedList } from '@/search/openedProducts';
import type { ProductSearchResult } from '@/search/ProductSearchResult';

const lastTryMs = 1000;

const findIn = (productId: string) => {
  const searchResult = findOpenedProduct(productId);
  return searchResult && { productId, searchResult, sampleWrapper: sampleOfOpenedList() };
};

interface Resolved {
  productId: string;
  searchResult: ProductSearchResult;
  sampleWrapper: ReturnType<typeof sampleOfOpenedList>;
}

/** Finds a product of the current search. A page can open before its product is known. */
export function useResolvedProduct(productId?: string) {
  const navigation = useNavigation();
  const [resolved, setResolved] = useState<Resolved | null>(() => (productId ? findIn(productId) : null));
  const [failedId, setFailedId] = useState<string>();
  const isFound = resolved?.productId === productId;

  // A late hit changes isFound, which runs the cleanup and so ends the tries that are still
  // waiting.
  useEffect(() => {
    if (!productId || isFound) return;
    const tryAgain = () => {
      const found = findIn(productId);
      if (found) setResolved(found);
      return found !== null;
    };
    if (tryAgain()) return;
    const stop = onTransitionEnd(navigation, tryAgain);
    const timer = setTimeout(() => tryAgain() || setFailedId(productId), lastTryMs);
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [navigation, productId, isFound]);

  // After a change of id the state still holds the former product, which must not appear under the
  // new id.
  return {
    resolved: isFound ? resolved : null,
    hasFailed: productId !== undefined && failedId === productId,
  };
}
