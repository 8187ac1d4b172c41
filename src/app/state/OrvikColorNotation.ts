import type { orvikNotations } from '@/color-science/orvikData';

export type OrvikColorNotation = ReturnType<typeof orvikNotations>[number];

/** Brings the notation list; three slices take from it. */
export interface ReceiveCollections {
  type: 'RECIEVE_COLLECTIONS';
  notations: OrvikColorNotation[];
}
