import { useEffect, useEffectEvent, useRef } from 'react';
import { type FlatList, StyleSheet } from 'react-native';
import type { LibraryProduct } from '@/datastore/library/LibraryProduct';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { scale, verticalScale } from '@/theme/scaling';
import { inAppScrollView } from '@/ui/AppScrollView';
import { LoadMoreFlatList } from '@/ui/lists/LoadMoreFlatList';
import { ProductListItemSelected } from '../digitizing/ProductListItemSelected';
import { MissingMeasurementsContainer } from './MissingMeasurementsContainer';
import type { LibraryView, OpenLibrary } from './OpenLibrary';
import { ProductCard } from './ProductCard';
import { ProductListFooter } from './ProductListFooter';
import { ProductTitle } from './ProductTitle';

interface ProductListComponentProps {
  library: OpenLibrary;
  group: ProductGroup;
  products: readonly LibraryProduct[];
  selection: LibraryView['selection'];
  /** The library has no further products. */
  isWhole: boolean;
}

/** The product that was opened comes to the top, once the one before has closed. */
const layoutMs = 100;

const topSpace = verticalScale(8);

export function ProductListComponent({
  library,
  group,
  products,
  selection,
  isWhole,
}: ProductListComponentProps) {
  const list = useRef<FlatList<LibraryProduct>>(null);
  const selectedId = selection?.product;
  const scrollTo = useEffectEvent((dbid: string) => {
    const index = products.findIndex((product) => product.dbid === dbid);
    if (index >= 0) list.current?.scrollToIndex({ index, viewOffset: topSpace });
  });
  useEffect(() => {
    if (!selectedId) return undefined;
    const timer = setTimeout(() => scrollTo(selectedId), layoutMs);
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
      renderItem={({ item }) =>
        item.dbid === selection?.product ? (
          <ProductListItemSelected
            product={item}
            selectedDetail={selection.detail}
            group={group}
            library={library}
          />
        ) : (
          <ProductRow product={item} library={library} />
        )
      }
      ListFooterComponent={<ProductListFooter group={group} isWhole={isWhole} />}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const ProductRow = ({ product, library }: { product: LibraryProduct; library: OpenLibrary }) => (
  <ProductCard>
    <ProductTitle product={product} previewSize={scale(50)} onPress={() => library.toggle(product.dbid)}>
      <MissingMeasurementsContainer product={product} />
    </ProductTitle>
  </ProductCard>
);

const styles = StyleSheet.create({ list: { flex: 1 }, content: { paddingTop: topSpace } });
