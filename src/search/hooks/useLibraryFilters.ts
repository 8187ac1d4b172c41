import { useEffect, useEffectEvent, useState } from 'react';
import type { FilterSet } from '@/color/FilterSet';
import { waitAtMost } from '@/lib/waitAtMost';

/** People can search without filters, but not wait for ever. */
const patienceMs = 15_000;

export interface LibraryFilters<Filters extends FilterSet> {
  /** Null while they load, undefined when they couldn't be had: the library is searched without them. */
  filterSet: Filters | null | undefined;
  /** Takes over a copy: filter bars and pages change a set in place, which nobody would notice. */
  setFilterSet: (changed: FilterSet) => void;
  /** Asks for them again where the last request failed. */
  loadMissing: () => void;
}

/** The filters of a library, which load for ever while its id isn't known. */
export function useLibraryFilters<Filters extends FilterSet>(
  libraryId: string | undefined,
  load: () => Promise<Filters | undefined>,
): LibraryFilters<Filters> {
  const [held, hold] = useState<{ libraryId: string; filterSet?: Filters }>();
  const [attempt, setAttempt] = useState(0);
  const current = held?.libraryId === libraryId ? held : undefined;

  const startLoading = useEffectEvent(() => load());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks again.
  useEffect(() => {
    if (libraryId === undefined) return undefined;
    let isOutdated = false;
    const end = (filterSet?: Filters) => {
      if (!isOutdated) hold({ libraryId, filterSet });
    };
    waitAtMost(patienceMs, startLoading()).then(end, () => end());
    return () => {
      isOutdated = true;
    };
  }, [libraryId, attempt]);

  return {
    filterSet: current ? current.filterSet : null,
    // A filters page may have been opened when another library was shown. It gives back a set of the same kind.
    setFilterSet: (changed) =>
      hold((before) => before && { ...before, filterSet: changed.clone() as Filters }),
    loadMissing: () => {
      if (current && !current.filterSet) setAttempt((count) => count + 1);
    },
  };
}
