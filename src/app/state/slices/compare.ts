/*
 * Holds the two colours being compared, the stored comparison on show and the view mode, along
 * with a comparison left by another screen. The pending one is kept apart from the current ones:
 * setting it changes nothing on show, and it stays until it is cleared. Clearing the current
 * comparison and signing out differ in how much they forget.
 */
import type { ADBase } from '@/color/ADBase';
import type { ColorWrapper } from '@/color/ColorWrapper';

export enum CompareViewMode {
  Basic = 'basic',
  Advanced = 'advanced',
}

/** A comparison in the account's database. */
export interface StoredComparison extends ADBase {
  readonly standardWrapper?: ColorWrapper;
  readonly sampleWrapper?: ColorWrapper;
}

/** A comparison that another screen leaves for the compare screen. */
export interface PendingCompare {
  /**
   * Both colours and the stored comparison are optional, so a screen can leave just one side.
   */
  standardWrapper?: ColorWrapper;
  sampleWrapper?: ColorWrapper;
  inspection?: StoredComparison;
  /** Milliseconds since 1970; each comparison is applied once. */
  timestamp: number;
}

export interface CompareState {
  /** None until the user chooses. */
  mode?: CompareViewMode;
  currentStandard?: ColorWrapper;
  currentSample?: ColorWrapper;
  /** The stored comparison that is shown. */
  currentInspection?: StoredComparison;
  pendingCompare: PendingCompare | null;
}

/**
 * The wrappers and the mode are optional in these actions; leaving one out empties its field.
 */
export type CompareAction =
  | { type: 'SET_COMPARE_MODE'; mode?: CompareViewMode }
  | { type: 'SET_CURRENT_COMPARE_STANDARD'; wrapper?: ColorWrapper }
  | { type: 'SET_CURRENT_COMPARE_SAMPLE'; wrapper?: ColorWrapper }
  | { type: 'SET_CURRENT_COMPARE_INSPECTION'; inspection?: ADBase }
  | { type: 'CLEAR_CURRENT_COMPARE' }
  | { type: 'SET_PENDING_COMPARE'; pendingCompare: PendingCompare }
  | { type: 'CLEAR_PENDING_COMPARE' }
  | { type: 'LOGOUT_RESET' };

const initialState: CompareState = {
  mode: undefined,
  currentStandard: undefined,
  currentSample: undefined,
  currentInspection: undefined,
  pendingCompare: null,
};

export function compareReducer(state = initialState, action: CompareAction): CompareState {
  switch (action.type) {
    case 'SET_COMPARE_MODE':
      return { ...state, mode: action.mode };
    case 'SET_CURRENT_COMPARE_STANDARD':
      return { ...state, currentStandard: action.wrapper };
    case 'SET_CURRENT_COMPARE_SAMPLE':
      return { ...state, currentSample: action.wrapper };
    case 'SET_CURRENT_COMPARE_INSPECTION':
      // Sets the stored comparison alone. Its standard and sample are not copied into
      // `currentStandard` and `currentSample`.
      return { ...state, currentInspection: action.inspection };
    case 'CLEAR_CURRENT_COMPARE':
      // Starts from the initial state and puts back what must last: the chosen mode and a pending
      // comparison that has not been applied yet. A field added to the state is therefore cleared
      // here unless it is listed too.
      return { ...initialState, mode: state.mode, pendingCompare: state.pendingCompare };
    case 'SET_PENDING_COMPARE':
      return { ...state, pendingCompare: action.pendingCompare };
    case 'CLEAR_PENDING_COMPARE':
      return { ...state, pendingCompare: null };
    case 'LOGOUT_RESET':
      // Unlike CLEAR_CURRENT_COMPARE, this drops the mode and the pending comparison as well.
      return initialState;
    default:
      return state;
  }
}
