import { useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { DataStore } from '@/datastore/DataStore';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { paletteShareActions } from '@/export/shareActions/paletteShareActions';
import { sharePalette } from '@/export/sharedFolder/sharePalette';

export interface SharedPalette {
  palette: Palette;
  /** Those that are known; they decide which exports there are. */
  paletteItems: readonly PaletteItem[];
}

const allItems = 250_000;

/** The ways in which a folder can be shared, with all that lies in it, and how far that is. */
export function usePaletteSharing({ palette, paletteItems }: SharedPalette) {
  const { isBusy, oneAtATime } = useOneAtATime();
  const [exportProgress, setExportProgress] = useState<number>();
  const [picture, setPicture] = useState<SharedPalette>();
  const [illuminant, observer] = useIlluminantAndObserver();
  const targetBatch = useTargetBatch();

  const loadAllPaletteItems = () =>
    DataStore.paletteItemStore.getAllByPaletteID({ paletteID: palette.uuid, take: allItems });

  const withAllItems = (share: (items: PaletteItem[]) => unknown) =>
    oneAtATime(async () => {
      try {
        await share(await loadAllPaletteItems());
      } catch {
        Alerts.GeneralError.show();
      }
    });

  const shareAsLink = (items: PaletteItem[]) =>
    sharePalette(
      palette.withItems(items),
      () => {},
      () => {},
      illuminant,
      observer,
      targetBatch,
    );

  return {
    handlers: {
      handleShareAsImage: () => withAllItems((items) => setPicture({ palette, paletteItems: items })),
      handleShareAsLink: () => withAllItems(shareAsLink),
      ...paletteShareActions({
        palette,
        paletteItems,
        loadAllPaletteItems,
        onExportProgress: setExportProgress,
        setExportingState: (isRunning) => setExportProgress(isRunning ? 0 : undefined),
      }),
    },
    withAllItems,
    isBusy,
    /** In percent; nothing while no file is written. */
    exportProgress,
    /** Drawn above the screen until it is shared. */
    picture,
    endPicture: () => setPicture(undefined),
  };
}
