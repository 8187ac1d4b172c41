/*
 * Holds the Orvik notation list: empty until RECIEVE_COLLECTIONS arrives, then replaced as a whole
 * with the notations the action brings.
 */
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import type { ReceiveCollections } from '../ReceiveCollections';

const initialState: OrvikColorNotation[] = [];

/** All Orvik notations. */
export const collections = (state = initialState, action: ReceiveCollections): OrvikColorNotation[] =>
  action.type === 'RECIEVE_COLLECTIONS' ? action.notations : state;
