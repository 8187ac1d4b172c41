import type { ColorWrapper } from '@/color/ColorWrapper';
import type { ProductSearchResult } from '../ProductSearchResult';

/** What a page asks of a library. Without a colour and a text it gets all products. */
export interface Question {
  /** The colour to match. */
  searchWrapper?: ColorWrapper | null;
  textTerm?: string | null;
  /** Nothing is searched while another list is in front. */
  isPaused?: boolean;
  /** How many products make a page. */
  limit?: number;
  /** Search online even where a library lies on the phone. */
  forceOnline?: boolean;
  /** Another one asks the same again, as a second scan of one surface does. */
  occasion?: number;
  /** Also gets answers that come too late to be shown. */
  onAnswer?: (results: readonly ProductSearchResult[], searchWrapper?: ColorWrapper | null) => void;
}

export const defaultPageSize = 20;
