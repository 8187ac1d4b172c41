import { type Ref, useState } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { PaletteAsImage } from '@/components/palettes/share/PaletteAsImage';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { ShareActions, type ShareActionsHandle } from '@/ui/actionMenu/ShareActions';

interface ProductShareActionsMenuProps {
  standardWrapper?: ColorWrapper | null;
  /** Shared when there is no standard. */
  sampleWrapper?: ColorWrapper | null;
  /** Whether the page has to wait. */
  onLoading?: (isBusy: boolean) => void;
  ref?: Ref<ShareActionsHandle>;
}

function sharedItemOf(wrapper?: ColorWrapper | null): PaletteItem | undefined {
  if (wrapper instanceof PaletteItem) return wrapper;
  return wrapper?.product ? PaletteItem.fromScanOrProduct(wrapper.product) : undefined;
}

/** The ways in which one colour can be shared: like a folder that has its name and holds nothing else. */
export function ProductShareActionsMenu(props: ProductShareActionsMenuProps) {
  const { standardWrapper, sampleWrapper, onLoading, ref } = props;
  const [shared, setShared] = useState<PaletteItem>();

  function shareAsImage() {
    const item = sharedItemOf(standardWrapper) ?? sharedItemOf(sampleWrapper);
    if (!item) return;
    setShared(item);
    onLoading?.(true);
  }
  function finish() {
    setShared(undefined);
    onLoading?.(false);
  }

  return (
    <>
      <ShareActions ref={ref} handleShareAsImage={shareAsImage} />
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
