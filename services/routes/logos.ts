import type { FastifyInstance } from 'fastify';
import { drawLogo } from '../logos/drawLogo';
import { ServiceError } from '../server/ServiceError';

/** Apps show the name of a brand that has no logo. */
const brandWithoutLogo = 'Umbradell';

/** Logos of paint brands, by their names. */
export async function logoRoutes(server: FastifyInstance) {
  server.get<{ Params: { file: string } }>('/v1/:file', async (request, reply) => {
    const brand = /^(.*\S.*)\.png$/s.exec(request.params.file)?.[1];
    if (!brand || brand === brandWithoutLogo) throw new ServiceError('qi-not-found');
    return reply
      .type('image/png')
      .header('Cache-Control', 'max-age=3600')
      .send(await drawLogo(brand));
  });
}
