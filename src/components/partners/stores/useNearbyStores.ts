/*
 * Finds the position to look around and loads the stores near it. The position comes from the
 * phone, from the fallback setting or from a searched place; once it is set, useOutcome fetches
 * the stores for it. Locating and searching share one request counter, so the one started last
 * decides and a late answer can't move the map back.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { Alerts } from '@/app/alerts/Alerts';
import { createRequests } from '@/app/waits/createRequests';
import { waitAtMost } from '@/lib/waitAtMost';
import { location } from '@/platform/location';
import type { Position } from '@/platform/location/types';
import { settings } from '@/platform/settings';
import { useOutcome } from '@/search/hooks/useOutcome';
import { fetchNearbyStores, geocode, type NearbyStore } from './storeService';

/** Some phones never find out where they are. */
const longestSearchMs = 15_000;

/**
 * One shared list, so that its identity stays the same between renders.
 */
const noStores: readonly NearbyStore[] = [];

/** The stores around the user, or around a place that the user has searched for. */
export function useNearbyStores() {
  const [position, setPosition] = useState<Position>();
  const [userPosition, setUserPosition] = useState<Position>();
  // Remembers the list it was made in, so the choice lapses by itself when other stores arrive,
  // and the first store is selected again.
  const [selection, setSelection] = useState<{ among: readonly NearbyStore[]; index: number }>();
  const [places] = useState(createRequests);
  const searchedTerm = useRef<string>(undefined);

  const { outcome, retry } = useOutcome(
    position && `${position.latitude} ${position.longitude}`,
    async () => (await fetchNearbyStores(position)) ?? noStores,
  );
  const stores = outcome.state === 'found' ? outcome.results : noStores;
  const chosenIndex = selection?.among === stores ? selection.index : 0;

  useFocusEffect(
    useCallback(() => {
      // Runs whenever the screen gets the focus, and its cleanup drops what is still under way
      // when the focus goes.
      const isLatest = places.start();
      const find = async () => {
        const found = await waitAtMost(longestSearchMs, location.position()).catch(() => undefined);
        // Set even when a search has overtaken it, since the user's own place is still right; only
        // the centre below must be the latest.
        if (found) setUserPosition(found);
        if (isLatest()) setPosition(found ?? settings.storeFinder.fallbackPosition);
      };
      void find();
      return places.drop;
    }, [places]),
  );

  async function search(term: string) {
    const searchTerm = term.trim();
    // The field reports a term again when it loses the focus.
    if (!searchTerm || searchTerm === searchedTerm.current) return;
    // Set only while this term is being looked up, so the same term can be searched again later.
    searchedTerm.current = searchTerm;
    const isLatest = places.start();
    // The error becomes a value, so that a failure too is ignored once it is out of date.
    const found = await geocode({ searchTerm }).catch((error: unknown) => ({ error }));
    // Another search may have put its own term here in the meantime, which must stay.
    if (searchedTerm.current === searchTerm) searchedTerm.current = undefined;
    if (!isLatest()) return;
    if ('error' in found) Alerts.SearchFailed.show(found.error, () => void search(term));
    else if (found[0]) setPosition(found[0]);
    else {
      AlertManager.showAlert(
        'Nothing Found',
        'We could not find any locations matching your search. Please try again.',
        [{ text: 'Ok' }],
      );
    }
  }

  return {
    /** Where stores are looked for. */
    position,
    userPosition,
    outcome,
    retry,
    stores,
    selectedIndex: stores.length > 0 ? chosenIndex : undefined,
    search,
    select: (index: number) => setSelection({ among: stores, index }),
  };
}
