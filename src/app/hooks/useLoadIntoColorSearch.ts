import type { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import type { SearchResultTabKeys } from '../state/SearchResultTabKeys';
import { storeActions } from '../state/storeActions';

const loadIntoSearch = (searchWrapper: ProductWithSelectedColor, searchTab: SearchResultTabKeys) =>
  storeActions.setPendingColorSearch({ searchWrapper, searchTab, timestamp: Date.now() });

/** Leaves a colour for the match screen. */
export const useLoadIntoColorSearch = () => ({ loadIntoSearch });
