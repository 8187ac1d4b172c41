import type { UsedChainEntry } from './batchingChain';
import type { ProductChoice } from './nearColors';
import type { Conditions } from './searchConditions';
import type { SearchLab } from './searchRequest.types';

export interface RankingOptions extends Conditions, ProductChoice {
  /** Id of the colour-difference formula. */
  formula: string;
  disableAdjustedMatching: boolean;
  /** Matches that differ more are not needed, but may come all the same. */
  maxDeltaE?: number;
  /** How many of the best matches are needed at least; all when left out. */
  count?: number;
}

/** The best match of one product. */
export interface Match {
  productId: number;
  colorId: number;
  deltaE: number;
  inputLab: SearchLab;
  /** Absent when no chain decided. */
  chainEntry?: UsedChainEntry;
}
