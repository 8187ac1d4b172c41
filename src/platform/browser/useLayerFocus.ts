import type { UseLayerFocus } from './useLayerFocus.types';

/** Screen readers of phones go to what covers the page by themselves. */
export const useLayerFocus: UseLayerFocus = () => {};
