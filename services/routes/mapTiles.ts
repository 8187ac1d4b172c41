/*
 * Draws a map tile for a level, column and row, and answers "qi-not-found" for places outside the
 * grid.
 */
import type { FastifyInstance } from 'fastify';
import { drawMapTile } from '../maps/drawMapTile';
import { asQueryCount } from '../server/input';
import { ServiceError } from '../server/ServiceError';

const highestLevel = 19;

/** The map behind the stores. */
export async function mapTileRoutes(server: FastifyInstance) {
  server.get<{ Params: Record<'level' | 'column' | 'row', string> }>(
    '/:level/:column/:row.png',
    async ({ params }, reply) => {
      const [level, column, row] = [params.level, params.column, params.row].map(asQueryCount);
      // Each level doubles the tiles per side: level 3 has 8 by 8, so its columns and rows run
      // from 0 to 7.
      const count = 2 ** level;
      if (level > highestLevel || column >= count || row >= count) throw new ServiceError('qi-not-found');
      const tile = await drawMapTile({ level, column, row });
      return reply.type('image/png').header('Cache-Control', 'max-age=86400').send(tile);
    },
  );
}
