/*
 * Asks the store finder for stores near a position and for positions that match a search term.
 * Both go through ask, which limits the wait and throws on an error status, so callers must handle
 * a rejection. The answers are checked and converted here before they reach the hook.
 */
import { toList, toNumber, toRecord } from '@/lib/json';
import { fetch } from '@/platform/fetch';
import type { Position } from '@/platform/location/types';
import { settings } from '@/platform/settings';
import { longestSearchMs } from '@/search/answerInTime';
import { StoreInfo } from './StoreInfo';

export interface NearbyStore {
  /** Miles from where the search began. */
  distance: number;
  store: StoreInfo;
}

async function ask(question: string): Promise<unknown> {
  const response = await fetch(`${settings.storeFinder.url}/api/v1/${question}`, {
    limitMs: longestSearchMs,
  });
  if (!response.ok) throw new Error(`The store finder answered with ${response.status}`);
  return response.json();
}

export async function fetchNearbyStores(position?: Position | null): Promise<NearbyStore[] | null> {
  // Null means that nothing was asked, unlike an empty list, which means that no store was found.
  if (!position) return null;
  const found = await ask(`storefinder?lat=${position.latitude}&lon=${position.longitude}`);
  if (!Array.isArray(found)) throw new Error('The store finder gave no list');
  // A store whose distance can't be read counts as 0 miles away.
  return found.map(toRecord).map(({ distance, store }) => ({
    distance: toNumber(distance) ?? 0,
    store: StoreInfo.fromJSON(store),
  }));
}

/** Places of that name, the likeliest first. */
export async function geocode({ searchTerm }: { searchTerm: string }): Promise<Position[]> {
  const found = await ask(`geocode?searchTerm=${encodeURIComponent(searchTerm)}`);
  return toList(found)
    .map(toRecord)
    .flatMap((place) => {
      const [latitude, longitude] = [toNumber(place.latitude), toNumber(place.longitude)];
      // Places that lack either number are dropped, and the rest keep their order.
      return latitude === undefined || longitude === undefined ? [] : { latitude, longitude };
    });
}
