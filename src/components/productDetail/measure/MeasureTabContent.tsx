/*
 * Switches the tab between three states: the empty page before any scan, placeholders during a
 * scan, and the details of the scanned color. A running scan takes precedence over a color that is
 * still there from before. ScannedColor owns the ref and the busy state of sharing, and both go
 * when the next scan replaces it.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ScanningPreview } from '@/components/productViews/ScanningPreview';
import { MeasureTabSkeleton } from '@/components/productViews/skeletons';
import { wrapperCacheId } from '@/search/wrapperCacheId';
import { scale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { GenericActionMenu } from '../actions/GenericActionMenu';
import { ProductShareActionsMenu } from '../actions/ProductShareActionsMenu';
import { MeasureCoordinatingColors } from './MeasureCoordinatingColors';
import { MeasureEmptyState } from './MeasureEmptyState';
import { MeasureScanPreview, measurePreviewHeight } from './MeasureScanPreview';
import { MeasureSpectralCurve } from './MeasureSpectralCurve';
import { MeasureTabColorAttributes } from './MeasureTabColorAttributes';

interface MeasureTabContentProps {
  /** The scanned color. */
  searchWrapper: ColorWrapper | null;
  /**
   * While true, searchWrapper may be null or still hold the previous color; neither is drawn.
   */
  isScanning: boolean;
  /** Kept free for the bar that floats above. */
  floatingBarTopPadding?: number;
}

/** The color that was just scanned: its values, its closest products and those that go with it. */
export function MeasureTabContent({
  searchWrapper,
  isScanning,
  floatingBarTopPadding = 0,
}: MeasureTabContentProps) {
  const paddingTop = floatingBarTopPadding;
  // The empty state stays outside the ScrollView because it centers itself in the full height.
  if (!searchWrapper && !isScanning) {
    return (
      <View style={[styles.page, { paddingTop }]}>
        <MeasureEmptyState />
      </View>
    );
  }
  // With shimmer skeletons switched off in the theme, the page is blank during a scan. The bottom
  // padding lets the last row scroll clear of the page's lower edge.
  return (
    <ScrollView
      // Each scan starts at the top.
      key={isScanning ? 'scanning' : 'scanned'}
      showsVerticalScrollIndicator={false}
      contentInsetAdjustmentBehavior="never"
      style={styles.page}
      contentContainerStyle={{ paddingTop, paddingBottom: scale(100) }}
    >
      {isScanning && themeManager.useShimmerSkeletons && <Scanning />}
      {!isScanning && searchWrapper && <ScannedColor wrapper={searchWrapper} />}
    </ScrollView>
  );
}

const Scanning = () => (
  <>
    <ScanningPreview minHeight={measurePreviewHeight} />
    <MeasureTabSkeleton />
  </>
);

function ScannedColor({ wrapper }: { wrapper: ColorWrapper }) {
  // ProductShareActionsMenu fills the ref, while the preview's buttons and the action menu receive
  // it; all three need the same one.
  const shareMenuRef = useRef<ShareActionsHandle>(null);
  const [isSharing, setSharing] = useState(false);
  // The key gives each color its own MeasureCoordinatingColors, so the searches of one scan don't
  // carry over to the next. The other sections have no key and simply take the new wrapper.
  return (
    <>
      <MeasureScanPreview wrapper={wrapper} shareMenuRef={shareMenuRef} />
      {themeManager.isBrantix && <MeasureSpectralCurve searchWrapper={wrapper} />}
      <MeasureTabColorAttributes searchWrapper={wrapper} />
      <MeasureCoordinatingColors key={wrapperCacheId(wrapper)} wrapper={wrapper} />
      <GenericActionMenu
        showMenuInline
        standardWrapper={wrapper}
        hideActions={['match']}
        shareMenuRef={shareMenuRef}
      />
      <ProductShareActionsMenu ref={shareMenuRef} standardWrapper={wrapper} onLoading={setSharing} />
      {isSharing && <BusyLayer />}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, width: '100%' } });
