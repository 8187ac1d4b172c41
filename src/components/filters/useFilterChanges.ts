import { useState } from 'react';
import { createRequests } from '@/app/waits/createRequests';
import { type FilterDescriptor, isSameFilter } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import { createTurns } from '@/lib/turns';

const listsOf = ({ selectedFilters, availableFilters }: FilterSet) => ({
  selectedFilters: [...selectedFilters],
  availableFilters: [...availableFilters],
});

/** Changes the filter set of the list that opened the page, one change after the other, and shows how it stands. */
export function useFilterChanges(openedWith: FilterSet) {
  // Work that waits for its turn must find the latest set, which a change of the package replaces.
  const [current] = useState(() => ({ filterSet: openedWith }));
  const [inTurn] = useState(createTurns);
  const [requests] = useState(createRequests);
  const [lists, setLists] = useState(() => listsOf(openedWith));
  const [filterUpdating, setFilterUpdating] = useState<FilterDescriptor | null>(null);
  const [isResetting, setResetting] = useState(false);

  const show = () => setLists(listsOf(current.filterSet));

  return {
    ...lists,
    filterUpdating,
    isResetting,
    get filterSet(): FilterSet {
      return current.filterSet;
    },
    replace(filterSet: FilterSet) {
      requests.drop();
      current.filterSet = filterSet;
      show();
    },
    /** Shows the expected selection at once; after a failure what holds. */
    change: (
      filter: FilterDescriptor,
      expected: (selected: FilterDescriptor[]) => FilterDescriptor[],
      work: (filterSet: FilterSet) => Promise<unknown> | undefined,
    ): Promise<void> => {
      requests.drop();
      return inTurn(async () => {
        const { filterSet } = current;
        const working = work(filterSet);
        if (!working) return;
        setFilterUpdating(filter);
        setLists((shown) => ({ ...shown, selectedFilters: expected(filterSet.selectedFilters) }));
        await working.catch(() => {});
        show();
        setFilterUpdating(null);
      });
    },
    /** Asks what the selection leaves to choose. Nobody waits for it, and a change of the selection outdates it. */
    async refresh(ask: (filterSet: FilterSet) => Promise<FilterDescriptor[]>): Promise<void> {
      const isLatest = requests.start();
      // A change that has begun before brings its own answer.
      await inTurn(async () => {});
      if (!isLatest()) return;
      const { filterSet } = current;
      const available = await ask(filterSet).catch(() => undefined);
      if (!available || !isLatest()) return;
      filterSet.availableFilters = available;
      show();
    },
    async reset(work: (filterSet: FilterSet) => Promise<unknown>): Promise<void> {
      requests.drop();
      setResetting(true);
      await inTurn(() => work(current.filterSet)).catch(() => {});
      show();
      setResetting(false);
    },
    /** Drops the question of what is left to choose, as when the page closes. */
    dropRefresh: requests.drop,
    waitForPending: () => inTurn(async () => {}),
  };
}

/** The selection after a press on a value. */
export const toggledSelection =
  (filter: FilterDescriptor) =>
  (selected: FilterDescriptor[]): FilterDescriptor[] => {
    const others = selected.filter((other) => !isSameFilter(filter)(other));
    return others.length < selected.length ? others : [...selected, filter];
  };
