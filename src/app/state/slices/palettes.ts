/*
 * Caches the palettes and, apart from them, the items of palettes that were opened. An empty list
 * counts as loaded, whereas null stands for not loaded.
 */
import type { ADBase } from '@/color/ADBase';

export interface PalettesState {
  /** Null while they are not loaded. */
  palettes: ADBase[] | null;
  /** By the palette's uuid. */
  paletteItems: Record<string, ADBase[] | undefined>;
}

export type PaletteAction =
  | { type: 'SET_PALETTES'; palettes: ADBase[] | null }
  | { type: 'SET_PALETTE_ITEMS'; paletteUUID: string; paletteItems: ADBase[] }
  | { type: 'LOGOUT_RESET' };

const initialState: PalettesState = { palettes: null, paletteItems: {} };

export function paletteReducer(state = initialState, action: PaletteAction): PalettesState {
  switch (action.type) {
    case 'SET_PALETTES':
      // Null also throws away the cached items, since they belong to the list that is dropped. A
      // new list, even an empty one, keeps them.
      return action.palettes ? { ...state, palettes: action.palettes } : initialState;
    case 'SET_PALETTE_ITEMS':
      // Copies both levels, so the items of other palettes keep their identity and only this
      // uuid's entry is replaced.
      return {
        ...state,
        paletteItems: { ...state.paletteItems, [action.paletteUUID]: action.paletteItems },
      };
    case 'LOGOUT_RESET':
      return initialState;
    default:
      return state;
  }
}
