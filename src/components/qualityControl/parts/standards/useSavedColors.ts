import { useEffect, useEffectEvent, useState } from 'react';
import { DataStore } from '@/datastore/DataStore';
import { dataStoreEventEmitter } from '@/datastore/events';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';

const pageSize = 100;
/** More than anybody has. */
const allFolders = 100_000;
/** A download tells of each folder by itself. */
const burstMs = 250;

interface Loaded {
  folders: Palette[];
  pages: PaletteItem[][];
  hasFailed: boolean;
}

const nothing: Loaded = { folders: [], pages: [], hasFailed: false };

/** All saved colours, page by page, or in one go for a search. */
export function useSavedColors(needsAll: boolean) {
  const [loaded, setLoaded] = useState(nothing);
  const [wantedPages, setWantedPages] = useState(1);
  const { folders, pages, hasFailed } = loaded;
  // Damaged records leave gaps, so a short page needn't be the last.
  const isComplete = pages.at(-1)?.length === 0;
  const isLoading = !hasFailed && !isComplete && (needsAll || pages.length < wantedPages);

  useEffect(() => {
    if (!isLoading) return undefined;
    let isWanted = true;
    const { paletteStore, paletteItemStore } = DataStore;
    Promise.all([
      pages.length > 0 ? folders : paletteStore.getAll({ skip: 0, take: allFolders }),
      paletteItemStore.getAll({ skip: pages.length * pageSize, take: pageSize }),
    ]).then(
      ([found, page]) => {
        if (isWanted) setLoaded({ folders: found, pages: [...pages, page], hasFailed: false });
      },
      () => {
        if (isWanted) setLoaded({ folders, pages, hasFailed: true });
      },
    );
    return () => {
      isWanted = false;
    };
  }, [isLoading, folders, pages]);

  // What was saved or deleted meanwhile has moved the pages.
  const items = [...new Map(pages.flat().map((item) => [item.uuid, item])).values()];
  const reload = () => setLoaded({ ...nothing });
  const reloadWhenEmpty = useEffectEvent(() => {
    if (items.length === 0) reload();
  });
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const notice = () => {
      clearTimeout(timer);
      timer = setTimeout(() => reloadWhenEmpty(), burstMs);
    };
    const ends = [
      dataStoreEventEmitter.on('palette_added_or_removed', notice),
      dataStoreEventEmitter.on('palette_item_added_or_removed', notice),
    ];
    return () => {
      clearTimeout(timer);
      for (const end of ends) end();
    };
  }, []);

  return {
    folders,
    items,
    isLoading,
    /** Nothing could be read. A later page that fails ends the list. */
    hasFailed: hasFailed && pages.length === 0,
    reload,
    loadMore: () => setWantedPages(pages.length + 1),
  };
}
