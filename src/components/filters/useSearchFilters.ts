import { useEffect, useEffectEvent, useState } from 'react';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import { CorvaneFilterSet } from '@/search/corvane/CorvaneFilterSet';
import { excludeInspirationsFromColorMatchFilters } from '@/search/filters/inspirationFilters';
import { OrvikProductFilterSet, RalProductFilterSet } from '@/search/filters/libraryFilterSets';
import { loadFilterSet } from '@/search/filters/loadFilterSet';
import { onlineModeForSub } from '@/search/packages/onlineModeForSub';
import { themeManager } from '@/theme/themeManager';
import { sectionOf } from './filterKeys';
import { onlineToggleFilter, refreshedFilters, withoutFilters } from './onlineFilters';
import { toggledSelection, useFilterChanges } from './useFilterChanges';

/** These libraries answer for their own filters, however the active package is searched. */
const togglesItself = (filterSet: FilterSet) =>
  [CorvaneFilterSet, RalProductFilterSet, OrvikProductFilterSet].some((Type) => filterSet instanceof Type);

async function resetFilters(filterSet: FilterSet): Promise<boolean> {
  const [, isOnline] = await onlineModeForSub();
  await filterSet.reset(isOnline);
  if (themeManager.matchesWithoutInspirations) excludeInspirationsFromColorMatchFilters(filterSet);
  return isOnline;
}

/** The filters of a search. They are worked out by whoever searches: the phone or the service. */
export function useSearchFilters(openedWith: FilterSet) {
  const changes = useFilterChanges(openedWith);
  const { filterSet } = changes;
  const [isOnline, setOnline] = useState(false);

  useEffect(() => {
    void onlineModeForSub().then(([, answer]) => setOnline(answer));
  }, []);

  const asksService = (set: FilterSet) => isOnline && !togglesItself(set);
  const { dropRefresh } = changes;
  const refresh = useEffectEvent(() => {
    if (asksService(filterSet) && filterSet.selectedFilters.length > 0)
      void changes.refresh(refreshedFilters);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another set or mode offers other values.
  useEffect(() => {
    refresh();
    return dropRefresh;
  }, [isOnline, filterSet, dropRefresh]);

  const reset = () => void changes.reset((set) => resetFilters(set));

  const toggle = (filter: FilterDescriptor) =>
    changes.change(filter, toggledSelection(filter), async (set) => {
      if (asksService(set)) Object.assign(set, await onlineToggleFilter(filter, set));
      else await set.toggleFilter(filter);
    });

  /** A section is named by the text of its key, which can differ from the key itself. */
  const clearSection = (name: string) => {
    const inSection = (filter: FilterDescriptor) => sectionOf(filter) === name;
    const clear = async (set: FilterSet, cleared: FilterDescriptor[]) => {
      if (asksService(set)) Object.assign(set, await withoutFilters(set, cleared));
      else for (const filter of cleared) await set.toggleFilter(filter);
    };
    return changes.change(
      { k: name, kt: name },
      (selected) => selected.filter((filter) => !inSection(filter)),
      (set) => {
        // An answer that was on its way can have chosen the first value only now.
        const cleared = set.selectedFilters.filter(inSection);
        return cleared.length > 0 ? clear(set, cleared) : undefined;
      },
    );
  };

  /** Replaces the filters by those of the active package. Nothing when these can't be had. */
  async function showFiltersOfPackage(): Promise<FilterSet | undefined> {
    const loaded = await loadFilterSet();
    if (!loaded) return undefined;
    const answersOnline = await resetFilters(loaded);
    changes.replace(loaded);
    setOnline(answersOnline);
    return loaded;
  }

  return { changes, reset, toggle, clearSection, showFiltersOfPackage };
}
