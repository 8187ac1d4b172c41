import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { dataStoreEventEmitter } from '@/datastore/events';
import { savedIdentityOf } from '@/datastore/savedIdentity';
import { paletteUUIDsWith } from './savedCopies';

interface Holders {
  /** The folders that hold the colour, each once for every copy. */
  paletteUUIDs: readonly string[];
  /** Until the folders are known for the first time. */
  isLoading: boolean;
}

export function useProductPaletteUUIDs(item: unknown) {
  const { by, id } = savedIdentityOf(item) ?? {};
  const [holders, setHolders] = useState<Holders>({ paletteUUIDs: [], isLoading: true });
  const newest = useRef<Promise<void>>(undefined);

  /** Settles when the list is up to date, also when another reading has overtaken this one. */
  function reloadPaletteUUIDs(): Promise<void> {
    const own: Promise<void> = paletteUUIDsWith(by && id ? { by, id } : undefined).then(
      (paletteUUIDs) => {
        if (newest.current !== own) return newest.current;
        setHolders({ paletteUUIDs, isLoading: false });
        return undefined;
      },
      () => setHolders((known) => ({ ...known, isLoading: false })),
    );
    newest.current = own;
    return own;
  }

  const reload = useEffectEvent(reloadPaletteUUIDs);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another colour lies in other folders.
  useEffect(() => {
    void reload();
    const end = dataStoreEventEmitter.on('palette_item_added_or_removed', () => void reload());
    return () => {
      newest.current = undefined;
      end();
    };
  }, [by, id]);

  return { ...holders, reloadPaletteUUIDs };
}
