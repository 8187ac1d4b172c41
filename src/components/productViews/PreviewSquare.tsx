/*
 * Paints a square in the colour worked out for a search result and lays the first picture of the
 * product over it, if there is one. Children come after the picture and so lie above it. The saved
 * mark appears only without a picture.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { useIsSaved } from '@/datastore/hooks/useIsSaved';
import { scale } from '@/theme/scaling';
import { Picture } from '@/ui/Picture';
import { getShadowStyle } from '@/ui/shadows';
import type { ResultRowProps } from './ResultRowProps';
import { SavedProductIcon } from './SavedProductIcon';
import { useMatchHex } from './useMatchHex';

interface ColorPreviewSquareProps extends ViewProps {
  background?: string;
}

/**
 * The caller's style comes last, so it can replace even the background. Other view props go
 * through to the View.
 */
export const ColorPreviewSquare = ({ background, style, ...props }: ColorPreviewSquareProps) => (
  <View {...props} style={[styles.square, getShadowStyle(), { backgroundColor: background }, style]} />
);

interface PreviewSquareProps extends Pick<ResultRowProps, 'searchResult' | 'searchWrapper'> {
  children?: ReactNode;
}

/** The picture of a product, else its colour with a mark when it is saved. */
export function PreviewSquare({ children, ...match }: PreviewSquareProps) {
  const hex = useMatchHex(match);
  const isSaved = useIsSaved(match.searchResult);
  // Only the first picture is used. An empty list leaves this undefined, and then the colour stays
  // visible and the mark gets its place.
  const [picture] = match.searchResult.productWithSelectedColor.product.images();
  return (
    <ColorPreviewSquare background={hex}>
      {picture && <Picture address={picture} resizeMode="cover" style={StyleSheet.absoluteFill} />}
      {children}
      {!picture && (
        <View style={styles.mark}>
          <SavedProductIcon size={scale(12)} color={contrastingHex(hex)} show={isSaved} />
        </View>
      )}
    </ColorPreviewSquare>
  );
}

/**
 * The picture fills the square absolutely, so it takes no room from the children, which stay
 * centred.
 */
const styles = StyleSheet.create({
  square: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  mark: { position: 'absolute', right: scale(6), bottom: scale(6) },
});
