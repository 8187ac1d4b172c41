/*
 * Shows a palette item as a picture, with its name and notes above. The texts and the picture
 * scroll together as one page, and the heading is left out when there is neither a name nor a
 * note.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { GenericActionMenu } from './actions/GenericActionMenu';
import { ZoomablePicture } from './ZoomablePicture';

/** A saved photo, or a saved product with pictures. */
export function PaletteImageItemPage({ paletteItem }: { paletteItem: PaletteItem }) {
  // Inside a scroll view a flexible child has no height to fill, so the place of the picture gets
  // 55 % of the app's height: 440 of 800. It keeps that height without an address too.
  const { height } = useAppDims();
  const name = paletteItem.name();
  const { notes } = paletteItem;
  const address = paletteItem.previewImageUri();
  return (
    <OuterWrapper withHeaderInset>
      <ScrollView>
        {(name || notes) && (
          <View style={styles.header}>
            <Text primary large fontWeight="600" numberOfLines={2}>
              {name}
            </Text>
            {notes && (
              <Text medium numberOfLines={3} color={themeProvider.colors.primary.contentSubtle}>
                {notes}
              </Text>
            )}
          </View>
        )}
        <View style={{ height: 0.55 * height }}>{address && <ZoomablePicture address={address} />}</View>
        <GenericActionMenu showMenuInline standardWrapper={paletteItem} />
      </ScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  header: { gap: verticalScale(4), paddingHorizontal: scale(18), paddingVertical: verticalScale(12) },
});
