import type { FastifyInstance, FastifyRequest } from 'fastify';
import { megabyte } from '../server/createServer';
import { asObject } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';
import { findShared, type SharedKind, shareContent } from '../store/sharedLinks';
import { headerOf, requireHolder, requireSignedInApp } from './guards';

interface SharedPath {
  Params: { id: string };
}

const bodyLimit = 200 * megabyte;

/** Keeps the folder of a request under a new id. The owner is who is signed in, whatever the request says. */
function shareFolder(set: ServiceSet, request: FastifyRequest, kind: SharedKind): string {
  const owner = requireHolder(set, request);
  if (headerOf(request, 'CI-API-KEY') !== set.settings.paletteShareToken) {
    throw new ServiceError('qi-invalid-api-token');
  }
  const body = asObject(request.body);
  asObject(body.palette);
  return shareContent(set.database, kind, owner, { ...body, owner });
}

/** Folders and items that anybody with their id may see. */
export async function sharedFolderRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  server.post(
    '/v1/sharedPalettes/_create',
    { bodyLimit, onRequest: requireSignedInApp(set) },
    async (request) => ({ share_id: shareFolder(set, request, 'palette') }),
  );

  for (const [path, kind] of [
    ['sharedPalette', 'palette'],
    ['sharedItem', 'item'],
  ] as const) {
    server.get<SharedPath>(`/v1/${path}/:id`, async (request) => {
      const content = findShared(set.database, kind, request.params.id);
      if (!content) throw new ServiceError('qi-not-found');
      return { [kind]: content[kind] };
    });
  }
}

/** The older share, still used by the editions without short links. */
export async function olderShareRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  server.post('/share', { bodyLimit, onRequest: requireSignedInApp(set) }, async (request) => ({
    share_url: shareFolder(set, request, 'legacy'),
  }));
}
