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

/**
 * The filters of a library, which load for ever while its id isn't known. Another number of `arrivals` loads them again,
 * with the latest ones at hand.
 */
export function useLibraryFilters<Filters extends FilterSet>(
  libraryId: string | undefined,
  load: (latest?: Filters) => Promise<Filters | undefined>,
  arrivals = 0,
): LibraryFilters<Filters> {
  const [held, hold] = useState<{ libraryId: string; filterSet?: Filters }>();
  const [attempt, setAttempt] = useState(0);
  const current = held?.libraryId === libraryId ? held : undefined;
  const loadAgain = () => setAttempt((count) => count + 1);

  const startLoading = useEffectEvent(async (isOutdated: () => boolean) => {
    if (libraryId === undefined) return;
    const latest = current?.filterSet;
    const filterSet = await waitAtMost(patienceMs, load(latest)).catch(() => undefined);
    if (!isOutdated()) take(libraryId, latest, filterSet);
  });
  const take = useEffectEvent((loadedId: string, latest?: Filters, filterSet?: Filters) => {
    // The user has chosen other ones meanwhile.
    if (current?.filterSet !== latest) loadAgain();
    else hold({ libraryId: loadedId, filterSet });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks again, and so does each arrival.
  useEffect(() => {
    let isOutdated = false;
    void startLoading(() => isOutdated);
    return () => {
      isOutdated = true;
    };
  }, [libraryId, attempt, arrivals]);

  return {
    filterSet: current ? current.filterSet : null,
    // A filters page may have been opened when another library was shown. It gives back a set of the same kind.
    setFilterSet: (changed) =>
      hold((before) => before && { ...before, filterSet: changed.clone() as Filters }),
    loadMissing: () => {
      if (current && !current.filterSet) loadAgain();
    },
  };
}
