/*
 * Answers searches for paint stores from a fixed list: the nearest ones around a place, and the
 * position that belongs to a typed search term.
 */
import type { FastifyInstance } from 'fastify';
import { milesBetween } from '@/components/partners/stores/milesBetween';
import { stores } from '../seed/stores';
import { asNumber, asObject, asText } from '../server/input';

const nearestCount = 10;
/** Nobody drives farther for paint. */
const maxMiles = 200;
/**
 * Query values arrive as text. `parseFloat` reads as far as it can, so "45.5N" counts as 45.5, and
 * text without a number reaches `asNumber` as NaN.
 */
const asCoordinate = (text: unknown) => asNumber(Number.parseFloat(asText(text)));

/** The paint stores of the Pelmont edition's firm. */
export async function storeRoutes(server: FastifyInstance) {
  server.get('/api/v1/storefinder', async (request) => {
    const { lat, lon } = asObject(request.query);
    const place = { latitude: asCoordinate(lat), longitude: asCoordinate(lon) };
    // `map` makes a new list, so sorting leaves the shared `stores` in their order.
    return stores
      .map(({ position, record: store }) => ({ distance: milesBetween(place, position), store }))
      .filter(({ distance }) => distance <= maxMiles)
      .sort((a, b) => a.distance - b.distance)
      .slice(0, nearestCount);
  });

  server.get('/api/v1/geocode', async (request) => {
    const words = asText(asObject(request.query).searchTerm)
      .toLowerCase()
      .split(/[\s,]+/);
    // "Salem,  OR" becomes "salem or".
    const term = words.filter((word) => word !== '').join(' ');
    const found = stores.find(({ searchTerms }) => searchTerms.includes(term));
    return found ? [found.position] : [];
  });
}
