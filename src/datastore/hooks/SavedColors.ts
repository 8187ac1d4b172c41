import { createContext } from 'react';
import { createRequests } from '@/app/waits/createRequests';
import { firstCodeOf } from '@/color/items/firstCodeOf';
import { DataStore } from '../DataStore';
import { dataStoreEventEmitter } from '../events';
import { type SavedIdentity, savedIdentityOf } from '../savedIdentity';
import { createPacer } from './createPacer';

type SavedIds = Record<SavedIdentity['by'], ReadonlySet<string>>;

async function readSavedIds(): Promise<SavedIds> {
  const { paletteItemStore } = DataStore;
  const [scans, codes, products] = await Promise.all([
    paletteItemStore.getAllUniqueScanUUIDs(),
    paletteItemStore.getAllUniqueProductCodes(),
    paletteItemStore.getAllUniqueProductUUIDs(),
  ]);
  return { scan: new Set(scans), code: new Set(codes.map(firstCodeOf)), product: new Set(products) };
}

/** What lies in any folder, held in memory: long lists ask for it row by row. */
export class SavedColors {
  private ids: SavedIds = { scan: new Set(), code: new Set(), product: new Set() };
  private readonly loads = createRequests();
  private readonly listeners = new Set<() => void>();

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** `item` is whatever holds the colour. */
  has(item: unknown): boolean {
    const identity = savedIdentityOf(item);
    if (!identity) return false;
    const { by, id } = identity;
    return this.ids[by].has(by === 'code' ? firstCodeOf(id) : id);
  }

  /** Answers how to end it. */
  follow(): () => void {
    // Downloads and deleted folders announce themselves by the hundred. To the user this is still at once.
    const pacer = createPacer(this.load, 300);
    const ends = [
      dataStoreEventEmitter.on('palette_item_added_or_removed', pacer.run),
      dataStoreEventEmitter.on('db_ready', this.load),
      pacer.stop,
    ];
    void this.load();
    return () => {
      for (const end of ends) end();
    };
  }

  private readonly load = async (): Promise<void> => {
    const isLatest = this.loads.start();
    const ids = await readSavedIds().catch(() => this.ids);
    // What began last counts: an earlier one may have asked another account's database.
    if (!isLatest()) return;
    this.ids = ids;
    for (const listener of [...this.listeners]) listener();
  };
}

export const SavedColorsContext = createContext<SavedColors | null>(null);
