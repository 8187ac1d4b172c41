import { useEffect, useState } from 'react';
import { useAppDataSyncDate } from '@/app/hooks/storeHooks';
import { createRequests } from '@/app/waits/createRequests';
import { readInTurn } from './readInTurn';

/** Where a single record comes from, by its uuid. */
export interface RecordSource<Item> {
  fetch(uuid: string): Promise<Item | null>;
  /** Answers how to end it. */
  onChange(callback: () => void, uuid: string): () => void;
}

/** The stored record as it is now; `initialValue` while there is none. */
export function useDataStore<Item>(
  { fetch, onChange }: RecordSource<Item>,
  uuid: string,
  initialValue: Item | null = null,
): Item | null {
  const [found, setFound] = useState<{ uuid: string; record: Item | null }>();
  const syncDate = useAppDataSyncDate();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a download may have brought another version.
  useEffect(() => {
    const requests = createRequests();
    async function read() {
      const isLatest = requests.start();
      const record = await readInTurn(isLatest, () => fetch(uuid)).catch(() => undefined);
      if (isLatest() && record !== undefined) setFound({ uuid, record });
    }
    void read();
    const end = onChange(read, uuid);
    return () => {
      requests.drop();
      end();
    };
  }, [fetch, onChange, uuid, syncDate]);

  return (found?.uuid === uuid && found.record) || initialValue;
}
