/*
 * Pairs the notation list with a title for the navigator. Until RECIEVE_COLLECTIONS arrives, the
 * title says that collections are loading and the list is empty.
 */
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import type { ReceiveCollections } from '../ReceiveCollections';

/** The Orvik collection that the navigator shows. */
interface SelectedCollectionState {
  name: string;
  notations: OrvikColorNotation[];
}

const initialState: SelectedCollectionState = { name: 'Loading collections', notations: [] };

export const selectedCollection = (
  state = initialState,
  action: ReceiveCollections,
): SelectedCollectionState =>
  action.type === 'RECIEVE_COLLECTIONS' ? { name: 'Orvik 2050', notations: action.notations } : state;
