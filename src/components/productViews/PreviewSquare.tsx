import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { useIsSaved } from '@/datastore/hooks/useIsSaved';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { scale } from '@/theme/scaling';
import { Picture } from '@/ui/Picture';
import { getShadowStyle } from '@/ui/shadows';
import { SavedProductIcon } from './SavedProductIcon';

interface ColorPreviewSquareProps extends ViewProps {
  background?: string;
}

export const ColorPreviewSquare = ({ background, style, ...props }: ColorPreviewSquareProps) => (
  <View {...props} style={[styles.square, getShadowStyle(), { backgroundColor: background }, style]} />
);

interface PreviewSquareProps {
  searchResult: ProductSearchResult;
  children?: ReactNode;
}

/** The picture of a product, else its colour with a mark when it is saved. */
export function PreviewSquare({ searchResult, children }: PreviewSquareProps) {
  const { productWithSelectedColor: wrapper, matching_lab: matchedLab } = searchResult;
  const { hex, conHex } = useProductColor(wrapper, { matchedLab });
  const isSaved = useIsSaved(searchResult);
  const [picture] = wrapper.product.images();
  return (
    <ColorPreviewSquare background={hex}>
      {picture && <Picture address={picture} resizeMode="cover" style={StyleSheet.absoluteFill} />}
      {children}
      {!picture && (
        <View style={styles.mark}>
          <SavedProductIcon size={scale(12)} color={conHex} show={isSaved} />
        </View>
      )}
    </ColorPreviewSquare>
  );
}

const styles = StyleSheet.create({
  square: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  mark: { position: 'absolute', right: scale(6), bottom: scale(6) },
});
