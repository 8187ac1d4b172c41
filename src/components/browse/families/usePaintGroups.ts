/*
 * Loads the paint families and keeps track of which group is open. It all hangs on loadKey, made
 * of the library, the filters and whether browsing is active: a new key stops the loader and
 * starts it again, and both pieces of state carry the key they were made for, so that what belongs
 * to an old key is ignored while rendering. Opening a family requests its subfamilies, while
 * opening a subfamily only selects it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useProductSubscription } from '@/app/hooks/useProductSubscription';
import type { FilterSet } from '@/color/FilterSet';
import { usePaintBrowse } from '../usePaintBrowse';
import { PaintGroupLoader, type PaintGroupStates } from './PaintGroupLoader';
import {
  PAINT_BROWSE_FAMILIES,
  PAINT_BROWSE_SUBFAMILIES,
  type PaintBrowseFamily,
  type PaintBrowseSubfamily,
  type PaintGroup,
} from './paintFamilies';
import { searchAroundGroup } from './paintSearch';

interface OpenGroups {
  family?: PaintBrowseFamily;
  subfamily?: PaintBrowseSubfamily;
}

const nothingLoaded: PaintGroupStates = new Map();

/** The groups of the active library, and which of them are open. Another library or filter starts anew. */
export function usePaintGroups(filterSet: FilterSet | null | undefined) {
  const subscription = useProductSubscription();
  const isEnabled = usePaintBrowse();
  const [loader] = useState(() => new PaintGroupLoader());
  // Null means that the filters are on their way.
  const isActive = isEnabled && filterSet !== null && Boolean(subscription);
  // As text, equal filters give an equal key even when the array is a new one.
  const filters = JSON.stringify(filterSet?.selectedFilters ?? []);
  const loadKey = [isActive, subscription?.id, subscription?.package_id, filters].join(':');
  const [loaded, setLoaded] = useState({ key: '', states: nothingLoaded });
  const [opened, setOpened] = useState<OpenGroups & { key: string }>({ key: loadKey });

  // An effect event, so it reads the current subscription and filters although only loadKey
  // restarts the effect.
  const restart = useEffectEvent((key: string) => {
    if (!isActive || !subscription) return;
    loader.start(
      (group, offset) => searchAroundGroup(group, offset, subscription, JSON.parse(filters)),
      (states) => setLoaded({ key, states }),
    );
    for (const family of PAINT_BROWSE_FAMILIES) loader.request(family);
  });
  useEffect(() => {
    restart(loadKey);
    return () => loader.stop();
  }, [loader, loadKey]);

  const { family, subfamily }: OpenGroups = opened.key === loadKey ? opened : {};
  const states = loaded.key === loadKey ? loaded.states : nothingLoaded;
  const openState = subfamily && states.get(subfamily.id);

  /** Also what a page in between leaves empty, since its products belong to other groups. */
  const isStuck =
    openState?.hasMore && !openState.loading && !openState.error && openState.lastPageAdded === 0;
  // Runs again only when a dependency changes, so several empty pages in a row are followed up
  // because loading turns isStuck false in between.
  useEffect(() => {
    if (subfamily && isStuck) loader.request(subfamily);
  }, [loader, subfamily, isStuck]);

  return {
    isEnabled,
    family,
    subfamily,
    states,
    retry: (group: PaintGroup) => loader.request(group),
    loadMore() {
      if (subfamily && openState?.hasMore && !openState.loading && !openState.error)
        loader.request(subfamily);
    },
    open(group: PaintGroup) {
      if ('parentId' in group) {
        setOpened({ key: loadKey, family, subfamily: group });
        return;
      }
      setOpened({ key: loadKey, family: group });
      for (const member of PAINT_BROWSE_SUBFAMILIES[group.id] ?? []) loader.request(member, true);
    },
    // Leads from a subfamily to its family, and from a family to no open group.
    back: () => setOpened({ key: loadKey, family: subfamily && family }),
  };
}
