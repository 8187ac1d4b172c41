/*
 * Draws a saved item as a square: its picture if there is an address for one, otherwise its colour
 * with an optional mark. Pictures go through encodedImageURL, which requests a resized version of
 * those in the image store and leaves other addresses unchanged. The square takes its width from
 * the container, so the same component serves a list cell and a box of the mosaic.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { PreviewSquareQRCode } from '@/components/productViews/PreviewSquareQRCode';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { Misc } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { MissingPhoto } from '@/ui/MissingPhoto';
import { Picture } from '@/ui/Picture';
import { encodedImageURL } from './encodedImageURL';

interface PaletteItemPreviewProps {
  paletteItem: PaletteItem;
  /** The size of the picture that is asked for. The square itself is as wide as its container. */
  width?: number;
  /**
   * Changing only one of the two changes what part of the picture is requested, since "cover"
   * crops to fill; the view remains square.
   */
  height?: number;
  /** Marks a scan that can be mixed as a custom paint. */
  showFormulatonQR?: boolean;
}

/** The picture of a saved item, else its colour. */
export const PaletteItemPreview = memo(function PaletteItemPreview(props: PaletteItemPreviewProps) {
  // Without sizes the request is for 200 by 200, cropped to fill.
  const { paletteItem, width = 200, height = 200, showFormulatonQR = false } = props;
  // An item can have an image and still yield no address. Both cases fall through to the colour
  // below.
  const picture = paletteItem.hasImage() ? paletteItem.previewImageUri() : undefined;
  // The mark belongs to the colour square only; an item shown by its picture never gets it.
  if (!picture) return <ColorSquare paletteItem={paletteItem} isMarked={showFormulatonQR} />;
  return (
    <View style={[styles.square, { backgroundColor: themeProvider.colors.primary.background }]}>
      <Picture
        address={encodedImageURL(picture, { resize: { width, height, fit: 'cover' } })}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      >
        {paletteItem.image && <MissingPhoto />}
      </Picture>
    </View>
  );
});

function ColorSquare({ paletteItem, isMarked }: { paletteItem: PaletteItem; isMarked: boolean }) {
  // `conHex` tints the icon that lies on `hex`. The hook sits in this component, so items with a
  // picture don't run it.
  const { hex, conHex } = useProductColor(paletteItem);
  return (
    <View style={[styles.square, { backgroundColor: hex }]}>
      {isMarked &&
        (themeManager.isColorZephor ? (
          <Image
            source={Misc.customMatchTabIcon}
            tintColor={conHex}
            resizeMode="contain"
            style={styles.mark}
          />
        ) : (
          <View style={styles.quarter}>
            <PreviewSquareQRCode colorProvider={paletteItem} />
          </View>
        ))}
    </View>
  );
}

/**
 * Both marks are positioned absolutely in the top right corner: the icon with a margin, the code
 * flush with the edges over a quarter of the area.
 */
const styles = StyleSheet.create({
  square: { width: '100%', aspectRatio: 1, borderRadius: 6, overflow: 'hidden' },
  mark: {
    position: 'absolute',
    top: scale(6),
    right: scale(6),
    width: scale(22),
    height: scale(22),
    opacity: 0.85,
  },
  quarter: { position: 'absolute', top: 0, right: 0, width: '50%', height: '50%' },
});
