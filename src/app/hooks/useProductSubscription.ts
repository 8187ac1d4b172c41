import { useRootState } from './useRootState';

/** The active product package, as long as somebody is signed in. */
export const useProductSubscription = () =>
  useRootState(({ productSearch }) => productSearch.productSubscription);
