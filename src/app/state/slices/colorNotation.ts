/*
 * Keeps the settings by which colours are evaluated and written, and a temporary measurement mode
 * tied to one colour. The reducer copies the state with one setting changed, so a change is
 * visible as a new object. Most actions touch a single field, but choosing a measurement mode or
 * starting to match a colour also ends the temporary one. Sign-out has no case here, so these
 * settings outlive the user's session.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { ColorFormat } from '@/color/readout/colorFormats';
import type { DeltaFormula } from '@/color-science/ColorDelta';
import type { Illuminant, Observer } from '@/color-science/conditions';
import { MeasurementMode } from '@/color-science/MeasurementMode';

export type ColorNotationMode = ColorFormat;

/** A colour without values for the user's mode is shown in one of its own. */
export interface ModeOfColor {
  color: ColorWrapper;
  mode: MeasurementMode;
}

/** How colours are evaluated and written. */
export interface ColorNotationState {
  colorNotationMode: ColorNotationMode;
  stdObserverMode: Observer;
  illuminantMode: Illuminant;
  /** The user's own, which fits the instrument. Colours are shown in `shownMeasurementMode`. */
  measurementMode: MeasurementMode;
  /** Ends as soon as its colour is no longer matched or compared, or another one is matched. */
  modeOfColor: ModeOfColor | null;
  deltaEType: DeltaFormula;
  cmykProfile?: string;
  cmykIntent?: string;
  metamerismEnabled: boolean;
  deltaTolerance: number;
}

/**
 * SET_CURRENT_SEARCH_WRAPPER is shared with the product search slice: one dispatch stores the
 * colour there and ends the temporary mode here.
 */
export type ColorNotationAction =
  | { type: 'SET_COLOR_NOTATION_MODE'; mode: ColorNotationMode }
  | { type: 'SET_STD_OBSERVER'; mode: Observer }
  | { type: 'SET_ILLUM'; mode: Illuminant }
  | { type: 'SET_MEASUREMENT_MODE'; mode: MeasurementMode }
  | { type: 'SET_MODE_OF_COLOR'; modeOfColor: ModeOfColor }
  | { type: 'SET_CURRENT_SEARCH_WRAPPER'; wrapper: ColorWrapper | null }
  | { type: 'SET_DELTA_E_TYPE'; deltaEType: DeltaFormula }
  | { type: 'SET_CMYK_PROFILE'; cmykProfile?: string }
  | { type: 'SET_CMYK_INTENT'; cmykIntent?: string }
  | { type: 'SET_METAMERISM_ENABLED'; metamerismEnabled: boolean }
  | { type: 'SET_GLOBAL_TOLERANCE'; tolerance: number };

/**
 * In force until an action changes them; nothing in this slice reads storage.
 */
const initialState: ColorNotationState = {
  colorNotationMode: 'lab',
  stdObserverMode: 'TEN_DEGREE',
  illuminantMode: 'D65',
  measurementMode: MeasurementMode.SCI,
  modeOfColor: null,
  deltaEType: 'de_2000',
  cmykProfile: undefined,
  cmykIntent: undefined,
  metamerismEnabled: false,
  deltaTolerance: 2,
};

export function colorNotationReducer(state = initialState, action: ColorNotationAction): ColorNotationState {
  switch (action.type) {
    case 'SET_COLOR_NOTATION_MODE':
      return { ...state, colorNotationMode: action.mode };
    case 'SET_STD_OBSERVER':
      return { ...state, stdObserverMode: action.mode };
    case 'SET_ILLUM':
      return { ...state, illuminantMode: action.mode };
    case 'SET_MEASUREMENT_MODE':
      // The user's explicit choice wins, so a mode borrowed for one colour must go in the same
      // step. Otherwise that colour would go on being shown in the old mode.
      return { ...state, measurementMode: action.mode, modeOfColor: null };
    case 'SET_MODE_OF_COLOR':
      // The mode is put beside the user's own, not over it, so clearing `modeOfColor` is enough to
      // return to `measurementMode`.
      return { ...state, modeOfColor: action.modeOfColor };
    case 'SET_CURRENT_SEARCH_WRAPPER':
      // A new colour ends the earlier colour's mode, so SET_MODE_OF_COLOR has to come after this
      // action, not before it. A null wrapper returns the same state object and leaves the mode in
      // place.
      return action.wrapper ? { ...state, modeOfColor: null } : state;
    case 'SET_DELTA_E_TYPE':
      return { ...state, deltaEType: action.deltaEType };
    case 'SET_CMYK_PROFILE':
      // Leaving the profile out sets it to undefined, which is how a chosen profile is dropped.
      return { ...state, cmykProfile: action.cmykProfile };
    case 'SET_CMYK_INTENT':
      return { ...state, cmykIntent: action.cmykIntent };
    case 'SET_METAMERISM_ENABLED':
      return { ...state, metamerismEnabled: action.metamerismEnabled };
    case 'SET_GLOBAL_TOLERANCE':
      return { ...state, deltaTolerance: action.tolerance };
    default:
      return state;
  }
}
