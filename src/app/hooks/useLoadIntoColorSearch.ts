/*
 * Puts a colour and its result tab into the store, where ColorSearchProvider picks them up.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { SearchResultTabKeys } from '../state/SearchResultTabKeys';
import { storeActions } from '../state/storeActions';

/**
 * Defined outside the hook, so it stays the same function between renders.
 */
const loadIntoSearch = (searchWrapper: ColorWrapper, searchTab: SearchResultTabKeys) =>
  storeActions.setPendingColorSearch({ searchWrapper, searchTab });

/** Leaves a colour for the match screen. */
export const useLoadIntoColorSearch = () => ({ loadIntoSearch });
