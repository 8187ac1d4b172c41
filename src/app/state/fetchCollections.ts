import { orvikNotations } from '@/color-science/orvik/orvikData';
import type { DeferredAction } from './store';

/** Loads the Orvik notations into the state. */
export const fetchCollections = (): DeferredAction => (dispatch) =>
  dispatch({ type: 'RECIEVE_COLLECTIONS', notations: orvikNotations() });
