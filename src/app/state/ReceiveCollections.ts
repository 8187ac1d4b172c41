import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';

/** Brings the notation list; three slices take from it. */
export interface ReceiveCollections {
  type: 'RECIEVE_COLLECTIONS';
  notations: OrvikColorNotation[];
}
