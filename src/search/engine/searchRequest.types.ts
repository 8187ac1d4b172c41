import type { UsedChainEntry } from './batchingChain';
import type { ProductJson } from './fullProductToJSON';

export type SearchType = 'products' | 'inspirations';

/** One Lab of the colour that is searched for. */
export interface SearchLab {
  L: number;
  a: number;
  b: number;
  batch: string;
  illuminant: string;
  observer: string;
  model?: string | null;
}

export interface SortEntry {
  sortKey: string;
  ascending: boolean;
}

export interface ColorTerm {
  batchedLabs: SearchLab[];
  /** The colour independent of any instrument, under D50 and 2°. */
  auxSearchLab?: { L: number; a: number; b: number } | null;
  /** Instrument model that measured the colour. */
  model?: string | null;
}

export interface SearchRequest {
  textTerm?: string;
  /** When present, the text is not searched. */
  colorTerm?: ColorTerm;
  filters?: { k: string; v: string }[];
  sortDescriptors?: SortEntry[];
  searchType?: string;
  colorSearchOpts?: {
    illuminant?: string | null;
    observer?: string | null;
    delta_e?: string | null;
    measurementConditionBatch?: string | null;
    disableAdjustedMatching?: boolean;
  };
  /** Products that differ more are left out. */
  maxDeltaE?: number;
  limit?: number;
  offset?: number;
}

export interface MatchedLab {
  lab: { L: number; a: number; b: number; illuminant: string; observer: string };
  batch: string;
  model?: string;
}

export interface SQLiteSearchResult {
  product: ProductJson;
  matchedColorIndex: number;
  deltaE?: number;
  matchingBatch?: string;
  matchingLab?: MatchedLab;
  inputLab?: MatchedLab;
  matchingChainEntry?: UsedChainEntry;
  matchPriorityValue?: number;
}
