/*
 * Serves PNG pictures of rooms by scene, wall colour and width. The query is checked first, and a
 * picture drawn once is sent again from a cache shared by all requests.
 */
import type { FastifyInstance } from 'fastify';
import { LRUCache } from '@/lib/LRUCache';
import { drawRoom, sceneCount } from '../rooms/drawRoom';
import { asObject, asQueryCount, asText } from '../server/input';
import { ServiceError } from '../server/ServiceError';

const maxWidth = 2200;

function parsePreview(query: unknown) {
  const { format, cat, id, color, width } = asObject(query);
  // Lower case gives `FF8800` and `ff8800` the same cache entry.
  const preview = { scene: asQueryCount(id), width: asQueryCount(width), color: asText(color).toLowerCase() };
  const isRight =
    format === 'png' &&
    cat === 'rooms' &&
    preview.scene < sceneCount &&
    preview.width >= 1 &&
    preview.width <= maxWidth &&
    /^[0-9a-f]{6}$/.test(preview.color);
  if (!isRight) throw new ServiceError('qi-bad-request');
  return preview;
}

/** Pictures of rooms whose walls have a wanted colour. */
export async function roomRoutes(server: FastifyInstance) {
  const drawn = new LRUCache<string, Buffer>(200);

  server.get('/', async (request, reply) => {
    const { scene, color, width } = parsePreview(request.query);
    const name = `${scene} ${color} ${width}`;
    const picture = drawn.get(name) ?? (await drawRoom(scene, color, width));
    drawn.set(name, picture);
    return reply.type('image/png').header('Cache-Control', 'max-age=86400').send(picture);
  });
}
