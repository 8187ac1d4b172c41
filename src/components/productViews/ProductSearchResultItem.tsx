import { memo } from 'react';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import type { AttributeProvider } from '@/color/ProductAttributeHelper';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { themeProvider } from '@/theme/themeManager';
import { DefaultResultRow } from './DefaultResultRow';
import { FullWidthResultRow } from './FullWidthResultRow';
import type { ResultRowProps } from './ResultRowProps';
import { ThreeColumnResultRow } from './ThreeColumnResultRow';

/** The lines that name a product in a list of the running edition. */
export const useDisplayText = (product?: AttributeProvider | null): string[] =>
  new ThemedAttrHelper(product).displayStringsWithSubscription(useCurrentUser().active_subscription);

const rows = {
  'three-column': ThreeColumnResultRow,
  'full-width-preview': FullWidthResultRow,
} as const;

/** One product of a result list, in the form that the edition has chosen. */
export const ProductSearchResultItem = memo(function ProductSearchResultItem(
  props: Omit<ResultRowProps, 'title' | 'subtitles'>,
) {
  const [title, ...subtitles] = useDisplayText(props.searchResult.productWithSelectedColor.product);
  const { style } = themeProvider.options.matchResults ?? {};
  const Row = style ? rows[style] : DefaultResultRow;
  return <Row {...props} title={title} subtitles={subtitles} />;
});
