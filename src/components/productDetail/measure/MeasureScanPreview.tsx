/*
 * Lays out the card of a scanned color and the row of share and save buttons in one container. The
 * ref to the share menu is only handed on to the buttons; whoever draws the menu owns it.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ScanAndPreview } from '@/components/productViews/ScanAndPreview';
import { scale, verticalScale } from '@/theme/scaling';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { TopBannerActions } from '../header/TopBannerActions';

interface MeasureScanPreviewProps {
  wrapper: ColorWrapper;
  shareMenuRef: RefObject<ShareActionsHandle | null>;
}

/**
 * Also used by the placeholder during a scan, so that both start from the same minimum height.
 */
export const measurePreviewHeight = verticalScale(160);

/** The scanned color with the buttons that share and save it. */
export const MeasureScanPreview = ({ wrapper, shareMenuRef }: MeasureScanPreviewProps) => (
  <View>
    <ScanAndPreview
      productForSearch={wrapper}
      hideDisclosure
      forceShowColorValues
      containerStyle={styles.card}
    />
    <TopBannerActions wrapper={wrapper} shareMenuRef={shareMenuRef} containerStyle={styles.actions} />
  </View>
);

/**
 * Used for the card's padding and the buttons' offset alike. With scaling factors of 1 the padding
 * is 14 + 34 = 48 above and below, and the buttons begin 14 from the bottom.
 */
const belowActions = verticalScale(14);

const styles = StyleSheet.create({
  // Its content stays in the middle, above the buttons.
  card: { minHeight: measurePreviewHeight, paddingVertical: belowActions + scale(34) },
  actions: { right: scale(21), bottom: belowActions },
});
