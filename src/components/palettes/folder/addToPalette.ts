import type { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { DataStore } from '@/datastore/DataStore';
import { PaletteItem } from '@/datastore/records/PaletteItem';

export interface NewPlace {
  paletteID: string;
  displayOrder: number;
}

/** The scan is listed in the history too. By its id the folder knows it again. */
export async function addScan(reading: ColorReading, place: NewPlace): Promise<void> {
  const scan = Scan.fromColorReading(reading);
  await DataStore.scanStore.insert(scan);
  await DataStore.paletteItemStore.insert(
    PaletteItem.fromScan({ scan: scan.toWrapper().product, notes: '', ...place }),
  );
}

/** The next sync uploads the picture. */
export const addImage = ({ uri }: { uri: string }, place: NewPlace): Promise<void> =>
  DataStore.paletteItemStore.insert(PaletteItem.fromLocalImage({ uri, notes: '', ...place }));
