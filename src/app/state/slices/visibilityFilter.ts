/**
 * Holds the navigator's choice of hue, nuance and order for the Orvik notations. The three are
 * independent: the reducer changes one and keeps the others, and it filters or sorts nothing
 * itself. At the start all notations are let through in their original order. The action creators
 * at the end pair each kind of choice with its action type.
 */
export enum VisibilityFilterHue {
  SHOW_ALL = 'SHOW_ALL',
  SHOW_YELLOW = 'SHOW_YELLOW',
  SHOW_YELLOW_RED = 'SHOW_YELLOW_RED',
  SHOW_RED = 'SHOW_RED',
  SHOW_RED_BLUE = 'SHOW_RED_BLUE',
  SHOW_BLUE = 'SHOW_BLUE',
  SHOW_BLUE_GREEN = 'SHOW_BLUE_GREEN',
  SHOW_GREEN = 'SHOW_GREEN',
  SHOW_GREEN_YELLOW = 'SHOW_GREEN_YELLOW',
}

/**
 * Shares the string 'SHOW_ALL' with the hue enum, so the value alone does not tell which filter is
 * meant; the action type does.
 */
export enum VisibilityFilterNuance {
  SHOW_ALL = 'SHOW_ALL',
  SHOW_PALE = 'SHOW_PALE',
  SHOW_STRONG = 'SHOW_STRONG',
  SHOW_DARK = 'SHOW_DARK',
  SHOW_MUTED = 'SHOW_MUTED',
}

export enum VisibilityFilterOrder {
  SORT_BY_ORIGINAL = 'SORT_BY_ORIGINAL',
  SORT_BY_HUE = 'SORT_BY_HUE',
  SORT_BY_NUANCE = 'SORT_BY_NUANCE',
}

/** Which Orvik notations the navigator shows, and in which order. */
export interface VisibilityFilterState {
  hue: VisibilityFilterHue;
  nuance: VisibilityFilterNuance;
  order: VisibilityFilterOrder;
}

/**
 * Hue and nuance both travel as `filter`, but the order travels as `order`.
 */
export type VisibilityFilterAction =
  | { type: 'SET_VISIBILITY_FILTER_HUE'; filter: VisibilityFilterHue }
  | { type: 'SET_VISIBILITY_FILTER_NUANCE'; filter: VisibilityFilterNuance }
  | { type: 'SET_VISIBILITY_FILTER_ORDER'; order: VisibilityFilterOrder };

const initialState: VisibilityFilterState = {
  hue: VisibilityFilterHue.SHOW_ALL,
  nuance: VisibilityFilterNuance.SHOW_ALL,
  order: VisibilityFilterOrder.SORT_BY_ORIGINAL,
};

export function visibilityFilterReducer(
  state = initialState,
  action: VisibilityFilterAction,
): VisibilityFilterState {
  // Choosing a nuance does not reset the hue, so both can restrict the list at once.
  switch (action.type) {
    case 'SET_VISIBILITY_FILTER_HUE':
      return { ...state, hue: action.filter };
    case 'SET_VISIBILITY_FILTER_NUANCE':
      return { ...state, nuance: action.filter };
    case 'SET_VISIBILITY_FILTER_ORDER':
      return { ...state, order: action.order };
    default:
      return state;
  }
}

export const setVisibilityFilterHue = (filter: VisibilityFilterHue): VisibilityFilterAction => ({
  type: 'SET_VISIBILITY_FILTER_HUE',
  filter,
});

export const setVisibilityFilterNuance = (filter: VisibilityFilterNuance): VisibilityFilterAction => ({
  type: 'SET_VISIBILITY_FILTER_NUANCE',
  filter,
});

export const setVisibilityFilterOrder = (order: VisibilityFilterOrder): VisibilityFilterAction => ({
  type: 'SET_VISIBILITY_FILTER_ORDER',
  order,
});
