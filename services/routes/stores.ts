import type { FastifyInstance } from 'fastify';
import { type Position, stores } from '../seed/stores';
import { asNumber, asObject, asText } from '../server/input';

const nearestCount = 10;
const milesPerDegree = 60 * 1.1515;
const degree = Math.PI / 180;

function milesBetween(a: Position, b: Position): number {
  const cosine =
    Math.sin(a.latitude * degree) * Math.sin(b.latitude * degree) +
    Math.cos(a.latitude * degree) *
      Math.cos(b.latitude * degree) *
      Math.cos((a.longitude - b.longitude) * degree);
  return (Math.acos(Math.min(1, cosine)) / degree) * milesPerDegree;
}

const asCoordinate = (text: unknown) => asNumber(Number.parseFloat(asText(text)));

/** The paint stores of the Pelmont edition's firm. */
export async function storeRoutes(server: FastifyInstance) {
  server.get('/api/v1/storefinder', async (request) => {
    const { lat, lon } = asObject(request.query);
    const place = { latitude: asCoordinate(lat), longitude: asCoordinate(lon) };
    return stores
      .map(({ position, record: store }) => ({ distance: milesBetween(place, position), store }))
      .sort((a, b) => a.distance - b.distance)
      .slice(0, nearestCount);
  });

  server.get('/api/v1/geocode', async (request) => {
    const words = asText(asObject(request.query).searchTerm)
      .toLowerCase()
      .split(/[\s,]+/);
    const term = words.filter((word) => word !== '').join(' ');
    const found = stores.find(({ searchTerms }) => searchTerms.includes(term));
    return found ? [found.position] : [];
  });
}
