import type { ColorWrapper } from '@/color/ColorWrapper';
import type { ProductSearchResult } from '@/search/ProductSearchResult';

/** One product of a result list, with its lines of text worked out. */
export interface ResultRowProps {
  searchResult: ProductSearchResult;
  /** The colour being matched. */
  searchWrapper?: ColorWrapper | null;
  title?: string;
  subtitles: readonly string[];
  onPress?: () => void;
}
