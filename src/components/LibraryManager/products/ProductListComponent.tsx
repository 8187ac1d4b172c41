/*
 * Shows the products of an open library as a list and hands it the library's own calls for loading
 * more and asking again. The selection decides which row is open: the row whose id matches gets
 * the chosen detail. When that id changes, a short timer runs and then scrolls the product to the
 * top.
 */
import { type ReactElement, useEffect, useEffectEvent, useRef } from 'react';
import { type FlatList, StyleSheet } from 'react-native';
import type { LibraryProduct } from '@/datastore/library/LibraryProduct';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { verticalScale } from '@/theme/scaling';
import { inAppScrollView } from '@/ui/AppScrollView';
import { LoadMoreFlatList } from '@/ui/lists/LoadMoreFlatList';
import type { LibraryView, OpenLibrary } from './OpenLibrary';
import { ProductRow } from './ProductRow';

interface ProductListComponentProps {
  library: OpenLibrary;
  group: ProductGroup;
  products: readonly LibraryProduct[];
  selection: LibraryView['selection'];
  /** Below the last product. */
  footer: ReactElement;
}

/** The product that was opened comes to the top, once the one before has closed. */
const layoutMs = 100;

/**
 * Serves both as the padding above the first row and as the scroll offset, so an opened product
 * stops with the same gap above it.
 */
const topSpace = verticalScale(8);

export function ProductListComponent({
  library,
  group,
  products,
  selection,
  footer,
}: ProductListComponentProps) {
  const list = useRef<FlatList<LibraryProduct>>(null);
  const selectedId = selection?.product;
  // As an effect event it sees the products of the latest render, so a page that arrives doesn't
  // restart the timer below.
  const scrollTo = useEffectEvent((dbid: string) => {
    const index = products.findIndex((product) => product.dbid === dbid);
    // A product that isn't loaded gives -1 and leaves the list where it is.
    if (index >= 0) list.current?.scrollToIndex({ index, viewOffset: topSpace });
  });
  useEffect(() => {
    if (!selectedId) return undefined;
    const timer = setTimeout(() => scrollTo(selectedId), layoutMs);
    // Another product chosen within the 100 ms, or leaving the page, cancels the scroll.
    return () => clearTimeout(timer);
  }, [selectedId]);

  return (
    <LoadMoreFlatList
      ref={list}
      data={products}
      keyExtractor={({ dbid }) => dbid}
      initialNumToRender={25}
      loadMore={() => library.loadMore()}
      renderScrollComponent={inAppScrollView}
      refreshing={false}
      onRefresh={() => void library.ask()}
      // It isn't drawn yet, so nobody has pressed it.
      onScrollToIndexFailed={() => {}}
      renderItem={({ item }) => (
        <ProductRow
          product={item}
          selectedDetail={item.dbid === selectedId ? selection?.detail : undefined}
          group={group}
          library={library}
        />
      )}
      ListFooterComponent={footer}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ list: { flex: 1 }, content: { paddingTop: topSpace } });
