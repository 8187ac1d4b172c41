/*
 * Fills its parent with the product's colour and centres the code picture on it, tinted with the
 * matching conHex.
 */
import { StyleSheet, View } from 'react-native';
import type { ColorItem } from '@/app/hooks/extractColorProvider';
import { useProductColor } from '@/app/hooks/useProductColor';
import { settings } from '@/platform/settings';
import { Picture } from '@/ui/Picture';

/** Tells that a colour can be taken to a store as a code. */
export function PreviewSquareQRCode({ colorProvider }: { colorProvider: ColorItem }) {
  const { hex, conHex } = useProductColor(colorProvider);
  return (
    <View style={[styles.block, { backgroundColor: hex }]}>
      <Picture address={settings.matchCodeUrl} tintColor={conHex} resizeMode="contain" style={styles.code} />
    </View>
  );
}

/**
 * The code's width follows from its height through the aspect ratio: in a block 100 high it is 80
 * by 80, whatever the block's width.
 */
const styles = StyleSheet.create({
  block: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  code: { height: '80%', aspectRatio: 1 },
});
