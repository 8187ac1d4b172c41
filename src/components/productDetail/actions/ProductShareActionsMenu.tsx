/*
 * Connects the share sheet with the ways to share one colour: as an image, as a link or through
 * the exports. Image and link first turn the wrapper into a PaletteItem with its latest texts,
 * then treat it as the content of a folder. State in this component drives the rest: an item in
 * shared mounts the image renderer, and a progress between 0 and 100 shows the exporting layer.
 */
import { type Ref, useState } from 'react';
import { useSearchResultContext } from '@/app/hooks/SearchResultProvider';
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { PaletteAsImage } from '@/components/palettes/share/PaletteAsImage';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { takeLatestTexts } from '@/datastore/takeLatestTexts';
import { afterwards } from '@/export/shareActions/handlers';
import { productShareActions } from '@/export/shareActions/productShareActions';
import { sharePalette } from '@/export/sharedFolder/sharePalette';
import { ShareActions, type ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { ExportingLayer } from '@/ui/ExportingLayer';

interface ProductShareActionsMenuProps {
  standardWrapper?: ColorWrapper | null;
  /** Exported beside the standard; shared when there is no standard. */
  sampleWrapper?: ColorWrapper | null;
  deltaE?: number | null;
  /** Whether the page has to wait. */
  onLoading?: (isBusy: boolean) => void;
  /**
   * Reaches through to ShareActions, so whoever holds the ref can open the sheet from outside.
   */
  ref?: Ref<ShareActionsHandle>;
}

/**
 * A saved item is used as it is, so its identity and texts remain. Any other wrapper becomes a new
 * item of its product with the selected colour; without a product there is nothing to share.
 */
function sharedItemOf(wrapper?: ColorWrapper | null): PaletteItem | undefined {
  if (wrapper instanceof PaletteItem) return wrapper;
  return wrapper?.product ? PaletteItem.fromScanOrProduct(wrapper.product, wrapper.selectedIndex) : undefined;
}

/** The ways in which one colour can be shared: like a folder that has its name and holds nothing else. */
export function ProductShareActionsMenu(props: ProductShareActionsMenuProps) {
  const { standardWrapper, sampleWrapper, deltaE, onLoading, ref } = props;
  const [shared, setShared] = useState<PaletteItem>();
  // 0 means that no export runs. The layer shows from above 0 to below 100, so both ends hide it.
  const [exportProgress, setExportProgress] = useState(0);
  const [illuminant, observer] = useIlluminantAndObserver();
  const targetBatch = useTargetBatch();
  const { searchResult } = useSearchResultContext();

  async function itemToShare() {
    const item = sharedItemOf(standardWrapper) ?? sharedItemOf(sampleWrapper);
    // Awaited before the item is handed on, since its name is read straight afterwards for the
    // folder or the image.
    if (item) await takeLatestTexts(item);
    return item;
  }

  async function shareAsImage() {
    const item = await itemToShare();
    if (!item) return;
    // Only mounts PaletteAsImage; the sharing goes on there and ends in finish. The page is
    // reported busy only once there is an item, as otherwise nothing would ever report the end.
    setShared(item);
    onLoading?.(true);
  }
  function finish() {
    // Unmounts the image renderer, so that the next request mounts a new one.
    setShared(undefined);
    onLoading?.(false);
  }

  async function shareAsLink() {
    const item = await itemToShare();
    if (!item) return;
    // A folder made for this link alone, named after its only item.
    const folder = new Palette({ name: item.name() }).withItems([item]);
    // Returns a function instead of calling onLoading: sharePalette gets one callback for the
    // start and one for the end.
    const setLoading = (isBusy: boolean) => () => onLoading?.(isBusy);
    await sharePalette(folder, setLoading(true), setLoading(false), illuminant, observer, targetBatch);
  }

  // Exports need a standard. Without one the sheet still gets image and link, which fall back on
  // the sample.
  const exports =
    standardWrapper &&
    productShareActions({
      standardWrapper,
      sampleWrapper,
      searchResult,
      deltaE,
      targetBatch,
      onExportProgress: setExportProgress,
    });
  // One that fails reports no 100 %.
  const endingExports = exports && afterwards(exports, () => setExportProgress(0));

  return (
    <>
      <ShareActions
        ref={ref}
        handleShareAsImage={shareAsImage}
        handleShareAsLink={shareAsLink}
        {...endingExports}
      />
      {exportProgress > 0 && exportProgress < 100 && <ExportingLayer exportProgress={exportProgress} />}
      {shared && (
        <PaletteAsImage
          palette={{ name: shared.name(), notes: '' }}
          paletteItems={[shared]}
          onShared={finish}
        />
      )}
    </>
  );
}
