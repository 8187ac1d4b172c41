import { type Ref, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { DataStore } from '@/datastore/DataStore';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { ShareActions, type ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { PaletteAsImage } from './PaletteAsImage';

interface PaletteShareActionsMenuProps {
  palette: Palette;
  ref?: Ref<ShareActionsHandle>;
}

interface SharedPalette {
  palette: Palette;
  paletteItems: PaletteItem[];
}

const allItems = 250_000;

/** The ways in which a folder can be shared, with all that lies in it. */
export function PaletteShareActionsMenu({ palette, ref }: PaletteShareActionsMenuProps) {
  const [isLoading, setLoading] = useState(false);
  const [shared, setShared] = useState<SharedPalette>();

  async function shareAsImage() {
    setLoading(true);
    try {
      const { getAllByPaletteID } = DataStore.paletteItemStore;
      const paletteItems = await getAllByPaletteID({ paletteID: palette.uuid, take: allItems });
      setShared({ palette, paletteItems });
    } catch {
      Alerts.GeneralError.show();
    }
    setLoading(false);
  }

  return (
    <>
      <ShareActions ref={ref} handleShareAsImage={shareAsImage} />
      {(isLoading || shared) && <BusyLayer />}
      {shared && <PaletteAsImage {...shared} onShared={() => setShared(undefined)} />}
    </>
  );
}
