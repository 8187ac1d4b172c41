import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';
import type { SavedIdentity } from '../savedIdentity';

/** What lies in any folder, by what a folder knows its colours again. */
type SavedIds = Record<SavedIdentity['by'], ReadonlySet<string>>;

const nothing: SavedIds = { scan: new Set(), code: new Set(), product: new Set() };

const PaletteDataContext = createContext<SavedIds | null>(null);

/** "Vendor.X12 • Interior" and "Vendor.X12 • Exterior" are one colour. */
export const firstCode = (code: string): string => code.split(' • ')[0] ?? code;

async function readSavedIds(): Promise<SavedIds> {
  const { paletteItemStore } = DataStore;
  const [scans, codes, products] = await Promise.all([
    paletteItemStore.getAllUniqueScanUUIDs(),
    paletteItemStore.getAllUniqueProductCodes(),
    paletteItemStore.getAllUniqueProductUUIDs(),
  ]);
  return { scan: new Set(scans), code: new Set(codes.map(firstCode)), product: new Set(products) };
}

/** Keeps in memory what is saved, so that long lists can mark it without a query for each row. */
export function PaletteDataProvider({ children }: PropsWithChildren) {
  const [savedIds, setSavedIds] = useState(nothing);
  useEffect(() => {
    let newest = 0;
    const load = () => {
      const own = ++newest;
      // What began last counts: an earlier reading may be of another account.
      readSavedIds().then(
        (ids) => own === newest && setSavedIds(ids),
        () => {}, // The marks stay as they are.
      );
    };
    load();
    const ends = [
      dataStoreEventEmitter.onPaletteItemAddedOrRemoved(load),
      dataStoreEventEmitter.onDBReady(load),
    ];
    return () => {
      newest = -1;
      for (const end of ends) end();
    };
  }, []);
  return <PaletteDataContext value={savedIds}>{children}</PaletteDataContext>;
}

export function usePaletteData(): SavedIds {
  const savedIds = useContext(PaletteDataContext);
  if (!savedIds) throw new Error('usePaletteData must be used within a PaletteDataProvider');
  return savedIds;
}
