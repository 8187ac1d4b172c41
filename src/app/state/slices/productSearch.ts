/*
 * Holds what a product search works with: the active package, its filters, the colour or text
 * searched for and the state of the search screen. Filters belong to a package, so the reducer
 * ties their life to the package's id. Clearing a search removes what was searched for but leaves
 * package, filters and tab, while sign-out resets everything.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import type { ProductSubscription } from '../ProductSubscription';
import { SearchResultTabKeys } from '../SearchResultTabKeys';

export interface ProductSearchState {
  /** The active product package. */
  productSubscription?: ProductSubscription;
  /**
   * Null when no filters are set, and again as soon as another package becomes active.
   */
  productFilterSet: ProductFilterSet | null;
  /** The colour being matched. */
  currentSearchWrapper: ColorWrapper | null;
  activeSearchTab: SearchResultTabKeys;
  textTerm: string | null;
  /** Search online even where a library lies on the phone. */
  forceOnline: boolean;
  isScanning: boolean;
}

/**
 * Of these, SET_CURRENT_SEARCH_WRAPPER is handled by the colour notation slice too, and
 * LOGOUT_RESET by several slices.
 */
export type ProductSearchAction =
  | { type: 'SET_PRODUCT_SUBSCRIPTION'; productSubscription?: ProductSubscription }
  | { type: 'SET_PRODUCT_FILTERSET'; fs: ProductFilterSet | null }
  | { type: 'SET_CURRENT_SEARCH_WRAPPER'; wrapper: ColorWrapper | null }
  | { type: 'SET_ACTIVE_SEARCH_TAB'; tab: SearchResultTabKeys }
  | { type: 'SET_SEARCH_TEXT_TERM'; textTerm: string | null }
  | { type: 'SET_FORCE_ONLINE_SEARCH'; forceOnline: boolean }
  | { type: 'SET_IS_SCANNING'; isScanning: boolean }
  | { type: 'CLEAR_COLOR_SEARCH' }
  | { type: 'LOGOUT_RESET' };

const initialState: ProductSearchState = {
  productSubscription: undefined,
  productFilterSet: null,
  currentSearchWrapper: null,
  activeSearchTab: SearchResultTabKeys.default,
  textTerm: null,
  forceOnline: false,
  isScanning: false,
};

export function productSearchReducer(state = initialState, action: ProductSearchAction): ProductSearchState {
  switch (action.type) {
    case 'SET_PRODUCT_SUBSCRIPTION': {
      const { productSubscription } = action;
      // Compares ids, not objects, because the same package may arrive again as a new object. With
      // 7 active, another 7 keeps the filters and 8 drops them. Two missing packages also count as
      // the same.
      const isSamePackage = productSubscription?.id === state.productSubscription?.id;
      // The new package object is stored even when the id is equal, so its refreshed details are
      // not lost.
      return {
        ...state,
        productSubscription,
        productFilterSet: isSamePackage ? state.productFilterSet : null,
      };
    }
    case 'SET_PRODUCT_FILTERSET':
      return { ...state, productFilterSet: action.fs };
    case 'SET_CURRENT_SEARCH_WRAPPER':
      return { ...state, currentSearchWrapper: action.wrapper };
    case 'SET_ACTIVE_SEARCH_TAB':
      return { ...state, activeSearchTab: action.tab };
    case 'SET_SEARCH_TEXT_TERM':
      return { ...state, textTerm: action.textTerm };
    case 'SET_FORCE_ONLINE_SEARCH':
      return { ...state, forceOnline: action.forceOnline };
    case 'SET_IS_SCANNING':
      return { ...state, isScanning: action.isScanning };
    case 'CLEAR_COLOR_SEARCH':
      // The scanning flag and forced online search go with the search they served, so the next one
      // starts without them.
      return { ...state, currentSearchWrapper: null, textTerm: null, forceOnline: false, isScanning: false };
    case 'LOGOUT_RESET':
      return initialState;
    default:
      return state;
  }
}
