import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { location } from '@/platform/location';
import type { Position } from '@/platform/location.types';
import { settings } from '@/platform/settings';
import { waitAtMost } from '@/platform/waitAtMost';
import { fetchNearbyStores, geocode, type NearbyStore } from './storeService';

/** Some phones never find out where they are. */
const longestSearchMs = 15_000;

interface NearbyStores {
  /** Where stores are looked for. */
  position?: Position;
  stores: readonly NearbyStore[];
  selectedIndex?: number;
}

/** The stores around the user, or around a place that the user has searched for. */
export function useNearbyStores() {
  const [state, setState] = useState<NearbyStores>({ stores: [] });
  const [userPosition, setUserPosition] = useState<Position>();
  /** Only the answers to the latest wish count. */
  const round = useRef(0);
  const searchedTerm = useRef<string>(undefined);

  const moveTo = useCallback(async (position: Position, thisRound: number) => {
    const stores = await fetchNearbyStores(position).catch(() => null);
    if (!stores || thisRound !== round.current) return;
    setState({ position, stores, selectedIndex: stores.length > 0 ? 0 : undefined });
  }, []);

  useFocusEffect(
    useCallback(() => {
      const thisRound = ++round.current;
      const find = async () => {
        const found = await waitAtMost(longestSearchMs, location.position()).catch(() => undefined);
        if (found) setUserPosition(found);
        if (thisRound !== round.current) return;
        const position = found ?? settings.storeFinder.fallbackPosition;
        setState((before) => ({ ...before, position }));
        await moveTo(position, thisRound);
      };
      void find();
      return () => {
        round.current++;
      };
    }, [moveTo]),
  );

  async function search(term: string) {
    const searchTerm = term.trim();
    // The field reports a term again when it loses the focus.
    if (!searchTerm || searchTerm === searchedTerm.current) return;
    searchedTerm.current = searchTerm;
    const thisRound = ++round.current;
    const places = await geocode({ searchTerm }).catch(() => undefined);
    if (searchedTerm.current === searchTerm) searchedTerm.current = undefined;
    if (!places || thisRound !== round.current) return;
    const [position] = places;
    if (!position) {
      AlertManager.showAlert(
        'Nothing Found',
        'We could not find any locations matching your search. Please try again.',
        [{ text: 'Ok' }],
      );
      return;
    }
    setState({ position, stores: [] });
    await moveTo(position, thisRound);
  }

  return {
    ...state,
    userPosition,
    search,
    select: (selectedIndex: number) => setState((before) => ({ ...before, selectedIndex })),
  };
}
