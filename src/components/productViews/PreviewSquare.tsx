import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { Picture } from '@/ui/Picture';
import { getShadowStyle } from '@/ui/shadows';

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

/** The picture of a product, else its colour. */
export function PreviewSquare({ searchResult, children }: PreviewSquareProps) {
  const { productWithSelectedColor: wrapper } = searchResult;
  const { hex } = useProductColor(wrapper);
  const [picture] = wrapper.product.images();
  return (
    <ColorPreviewSquare background={hex}>
      {picture && <Picture address={picture} resizeMode="cover" style={StyleSheet.absoluteFill} />}
      {children}
    </ColorPreviewSquare>
  );
}

const styles = StyleSheet.create({
  square: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
