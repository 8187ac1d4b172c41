/*
 * Selects one palette's items from the central store by uuid, undefined when it holds none.
 */
import type { ADBase } from '@/color/ADBase';
import { useRootState } from './useRootState';

export const usePaletteItemsState = (uuid: string): ADBase[] | undefined =>
  useRootState(({ palettes }) => palettes.paletteItems[uuid]);
