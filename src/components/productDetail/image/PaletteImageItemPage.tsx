/*
 * Shows a palette item as a zoomable picture, under a header with its name and notes, and adds the
 * action and share menus. The header is left out when the item has neither text, and the picture
 * when it has no address. The two menus work together through one ref, and the share menu reports
 * its progress back to the page, which covers itself meanwhile.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { MissingPhoto } from '@/ui/MissingPhoto';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { GenericActionMenu } from '../actions/GenericActionMenu';
import { ProductShareActionsMenu } from '../actions/ProductShareActionsMenu';
import { ZoomablePicture } from './ZoomablePicture';

/** A saved photo, or a saved product with pictures. */
export function PaletteImageItemPage({ paletteItem }: { paletteItem: PaletteItem }) {
  // Set by the share menu through onLoading; while true, BusyLayer is drawn as the last child and
  // so lies over the page.
  const [isSharing, setSharing] = useState(false);
  // ProductShareActionsMenu fills this ref and GenericActionMenu receives it, so both must be
  // given the same one.
  const shareMenuRef = useRef<ShareActionsHandle>(null);
  const name = paletteItem.name();
  const { notes } = paletteItem;
  const address = paletteItem.previewImageUri();
  return (
    <OuterWrapper withHeaderInset>
      {(name || notes) && (
        <View style={styles.header}>
          {name && (
            <Text primary large fontWeight="600" numberOfLines={2}>
              {name}
            </Text>
          )}
          {notes && (
            <Text medium numberOfLines={3} color={themeProvider.colors.primary.contentSubtle}>
              {notes}
            </Text>
          )}
        </View>
      )}
      {address && (
        <ZoomablePicture address={address} name={name}>
          {paletteItem.image && <MissingPhoto />}
        </ZoomablePicture>
      )}
      <GenericActionMenu standardWrapper={paletteItem} shareMenuRef={shareMenuRef} />
      <ProductShareActionsMenu ref={shareMenuRef} standardWrapper={paletteItem} onLoading={setSharing} />
      {isSharing && <BusyLayer />}
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  header: { gap: verticalScale(4), paddingHorizontal: scale(18), paddingVertical: verticalScale(12) },
});
