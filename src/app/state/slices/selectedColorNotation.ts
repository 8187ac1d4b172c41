/*
 * Remembers which Orvik notation is selected, which one is being previewed and the reading that
 * led to the selection. The first list of notations supplies a starting selection, and later lists
 * leave an existing one alone. Selecting a notation ends the preview, while previewing leaves the
 * selection as it is. The action creators below build the actions for selecting, previewing and
 * ending a preview.
 */
import type { ColorReading } from '@/color/ColorReading';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import type { ReceiveCollections } from '../ReceiveCollections';

interface SelectedColorNotationState {
  selectedColorNotation?: OrvikColorNotation;
  /** Shown while the user turns the wheel. */
  selectedPreviewColorNotation?: OrvikColorNotation;
  /** The reading that led to the notation. */
  colorScan?: ColorReading;
}

type SelectedColorNotationAction =
  | ReceiveCollections
  | { type: 'SET_SELECTED_COLOR_NOTATION'; colorNotation?: OrvikColorNotation; colorScan?: ColorReading }
  | { type: 'SET_SELECTED_PREVIEW_COLOR_NOTATION'; colorNotation?: OrvikColorNotation };

/** Where the navigator starts in the list of notations. */
const firstSelection = 680;

/**
 * Nothing is selected before the notations arrive, so readers must accept undefined.
 */
const initialState: SelectedColorNotationState = {};

export function selectedColorNotation(
  state = initialState,
  action: SelectedColorNotationAction,
): SelectedColorNotationState {
  switch (action.type) {
    // A list with 680 entries or fewer has nothing at index 680. The selection then stays
    // undefined, and the next list is tried again.
    case 'RECIEVE_COLLECTIONS':
      // They come again with each package, and are the same for all.
      return state.selectedColorNotation
        ? state
        : { ...state, selectedColorNotation: action.notations[firstSelection] };
    case 'SET_SELECTED_COLOR_NOTATION':
      // Built without the old state on purpose: the preview disappears, and so does an earlier
      // reading when the action brings none.
      return { selectedColorNotation: action.colorNotation, colorScan: action.colorScan };
    case 'SET_SELECTED_PREVIEW_COLOR_NOTATION':
      // Compares by identity, so it works for notations taken from the same list. The first check
      // lets undefined through; without it, clearing the preview would be ignored while nothing is
      // selected.
      if (action.colorNotation && action.colorNotation === state.selectedColorNotation) return state;
      return { ...state, selectedPreviewColorNotation: action.colorNotation };
    default:
      return state;
  }
}

export const setSelectedColorNotation = (
  colorNotation: OrvikColorNotation,
  colorScan?: ColorReading,
): SelectedColorNotationAction => ({ type: 'SET_SELECTED_COLOR_NOTATION', colorNotation, colorScan });

export const setSelectedPreviewColorNotation = (
  colorNotation: OrvikColorNotation,
): SelectedColorNotationAction => ({ type: 'SET_SELECTED_PREVIEW_COLOR_NOTATION', colorNotation });

/**
 * Leaves `colorNotation` out, which the reducer stores as undefined and so ends the preview.
 */
export const clearSelectedPreviewColorNotation = (): SelectedColorNotationAction => ({
  type: 'SET_SELECTED_PREVIEW_COLOR_NOTATION',
});
