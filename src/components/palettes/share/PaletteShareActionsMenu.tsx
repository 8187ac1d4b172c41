/*
 * Shares a palette as an image, as a link or through the exports that paletteShareActions
 * supplies, and draws the layers that cover the screen meanwhile. The image and the link read
 * their items from the DataStore when pressed, so they are not limited to what the page has
 * loaded. withAllItems does that loading for both and holds the busy flag, while the exports get
 * the loader itself and report back through two callbacks.
 */
import { type Ref, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import { DataStore } from '@/datastore/DataStore';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { paletteShareActions } from '@/export/shareActions/paletteShareActions';
import { sharePalette } from '@/export/sharedFolder/sharePalette';
import { ShareActions, type ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { ExportingLayer } from '@/ui/ExportingLayer';
import { PaletteAsImage } from './PaletteAsImage';

interface PaletteShareActionsMenuProps {
  palette: Palette;
  /** Those that the page has loaded; they decide which exports there are. */
  paletteItems: readonly PaletteItem[];
  ref?: Ref<ShareActionsHandle>;
}

interface SharedPalette {
  palette: Palette;
  paletteItems: PaletteItem[];
}

const allItems = 250_000;

/** The ways in which a folder can be shared, with all that lies in it. */
export function PaletteShareActionsMenu({ palette, paletteItems, ref }: PaletteShareActionsMenuProps) {
  const [isBusy, setBusy] = useState(false);
  const [isExporting, setExporting] = useState(false);
  const [exportProgress, setExportProgress] = useState(0);
  // While this is set, PaletteAsImage is mounted. BusyLayer stays with it after isBusy has gone
  // back to false, so there is no gap between loading the items and drawing them.
  const [shared, setShared] = useState<SharedPalette>();
  const [illuminant, observer] = useIlluminantAndObserver();
  const targetBatch = useTargetBatch();

  const loadAllPaletteItems = () =>
    DataStore.paletteItemStore.getAllByPaletteID({ paletteID: palette.uuid, take: allItems });

  // Loading and sharing both run inside the try, so a failure of either one ends in the general
  // alert and the busy flag still falls afterwards.
  async function withAllItems(share: (items: PaletteItem[]) => unknown) {
    setBusy(true);
    try {
      await share(await loadAllPaletteItems());
    } catch {
      Alerts.GeneralError.show();
    }
    setBusy(false);
  }

  const shareAsImage = () => withAllItems((items) => setShared({ palette, paletteItems: items }));
  const shareAsLink = () =>
    withAllItems((items) =>
      sharePalette(
        palette.withItems(items),
        () => {},
        () => {},
        illuminant,
        observer,
        targetBatch,
      ),
    );
  const exports = paletteShareActions({
    palette,
    paletteItems,
    loadAllPaletteItems,
    onExportProgress: setExportProgress,
    // Progress goes back to 0 at the start and at the end, so a second export never opens its
    // layer with the last figure of the first.
    setExportingState(isRunning) {
      setExportProgress(0);
      setExporting(isRunning);
    },
  });

  return (
    <>
      <ShareActions
        ref={ref}
        handleShareAsImage={shareAsImage}
        handleShareAsLink={shareAsLink}
        {...exports}
      />
      {(isBusy || shared) && <BusyLayer />}
      {isExporting && <ExportingLayer exportProgress={exportProgress} />}
      {shared && <PaletteAsImage {...shared} onShared={() => setShared(undefined)} />}
    </>
  );
}
