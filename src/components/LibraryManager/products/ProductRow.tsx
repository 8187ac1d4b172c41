/*
 * Draws one product of the list as a card. It keeps no open state of its own: a press on the title
 * goes to the library, and the row opens once its parent passes a selectedDetail. Closed, it shows
 * the missing measurements inside the title; open, it shows the selected item below.
 */
import { StyleSheet, View } from 'react-native';
import type { LibraryProduct } from '@/datastore/library/LibraryProduct';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ProductListItemSelected } from '../digitizing/ProductListItemSelected';
import { MissingMeasurementsContainer } from './MissingMeasurementsContainer';
import type { OpenLibrary } from './OpenLibrary';
import { ProductTitle } from './ProductTitle';

interface ProductRowProps {
  product: LibraryProduct;
  /** Key of the chosen colour; only an open product has one. */
  selectedDetail?: string;
  /**
   * Used by the open part alone.
   */
  group: ProductGroup;
  /**
   * Takes the toggle from the title and is handed on to the open part.
   */
  library: OpenLibrary;
}

/** A product that opens below its title, which keeps the focus of a keyboard. */
export function ProductRow({ product, selectedDetail, group, library }: ProductRowProps) {
  // Tests for undefined and not for truth, so whatever string comes as a key opens the row.
  const isOpen = selectedDetail !== undefined;
  return (
    <View style={[styles.card, { backgroundColor: themeProvider.colors.card.background }]}>
      <ProductTitle
        product={product}
        previewSize={scale(isOpen ? 48 : 50)}
        isOpen={isOpen}
        onPress={() => library.toggle(product.dbid)}
      >
        {!isOpen && <MissingMeasurementsContainer product={product} />}
      </ProductTitle>
      {isOpen && (
        <ProductListItemSelected
          product={product}
          selectedDetail={selectedDetail}
          group={group}
          library={library}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: verticalScale(10),
    marginHorizontal: scale(12),
    marginBottom: verticalScale(8),
    padding: scale(10),
    borderRadius: scale(4),
  },
});
