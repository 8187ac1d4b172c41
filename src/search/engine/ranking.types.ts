import type { UsedChainEntry } from './batchingChain';
import type { NearColor, ProductChoice } from './nearColors';
import type { Conditions } from './searchConditions';
import type { SearchLab } from './searchRequest.types';

export interface RankingOptions extends Conditions, ProductChoice {
  /** Id of the colour-difference formula. */
  formula: string;
  disableAdjustedMatching: boolean;
}

/** The best match of one product. */
export interface Match {
  color: NearColor;
  deltaE: number;
  inputLab: SearchLab;
  /** Absent when no chain decided. */
  chainEntry?: UsedChainEntry;
}
