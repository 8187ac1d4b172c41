import type { ColorWrapper } from '@/color/ColorWrapper';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import type { DiagnosedSearch } from './matchDiagnostics/diagnoseMatch';

/** One product of a result list, with its lines of text worked out. */
export interface ResultRowProps {
  searchResult: ProductSearchResult;
  /** The colour being matched. */
  searchWrapper?: ColorWrapper | null;
  /** The search that found it. */
  search?: DiagnosedSearch;
  title?: string;
  subtitles: readonly string[];
  onPress?: () => void;
}
