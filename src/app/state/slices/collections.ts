import type { OrvikColorNotation, ReceiveCollections } from '../OrvikColorNotation';

const initialState: OrvikColorNotation[] = [];

/** All Orvik notations. */
export const collections = (state = initialState, action: ReceiveCollections): OrvikColorNotation[] =>
  action.type === 'RECIEVE_COLLECTIONS' ? action.notations : state;
