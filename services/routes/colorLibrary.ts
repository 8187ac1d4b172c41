import type { FastifyInstance } from 'fastify';
import { findProduct, setColors } from '../colorLibrary/editGroups';
import { findGroup, isGroupPart, isMember, listGroups } from '../colorLibrary/groups';
import { searchProducts } from '../colorLibrary/products';
import { addLargeLibrary } from '../seed/colorLibrary';
import { megabyte } from '../server/createServer';
import { asList, asObject, asQueryCount, asText, asTime, optional } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';
import { requireSession, requireSignedInApp } from './guards';

interface IdPath {
  Params: { id: string };
}

const defaultSize = 50;

/** Which part of a list is asked for. The app wants all lists in the same order. */
function parsePage(query: unknown) {
  const { from, size, sort } = asObject(query);
  if ((optional(sort, asText) ?? 'updated_at:asc') !== 'updated_at:asc')
    throw new ServiceError('qi-bad-request');
  return {
    from: optional(from, asQueryCount) ?? 0,
    size: optional(size, asQueryCount) ?? defaultSize,
  };
}

/** Product libraries that several people fill with measured colours. */
export async function colorLibraryRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const { database } = set;
  server.addHook('onRequest', requireSignedInApp(set));
  server.addHook('preHandler', async () => addLargeLibrary(set));

  const requireMember = (groupId: string, email: string) => {
    if (!isMember(database, groupId, email)) throw new ServiceError('qi-forbidden');
  };

  server.get('/productGroups', async (request) => {
    const email = requireSession(set, request);
    const part = asText(asObject(request.query).permission_filter);
    if (!isGroupPart(part)) throw new ServiceError('qi-bad-request');
    return { docs: listGroups(database, email, part, parsePage(request.query)) };
  });

  server.get<IdPath>('/productGroups/:id', async (request) =>
    findGroup(database, request.params.id, requireSession(set, request)),
  );

  server.get('/products', async (request) => {
    const email = requireSession(set, request);
    const { cuuid, updated_after } = asObject(request.query);
    // A single one comes as a text.
    const groups = [cuuid].flat().map(asText);
    for (const id of groups) requireMember(id, email);
    const after = optional(updated_after, asTime) ?? 0;
    return searchProducts(set, { groups, after, ...parsePage(request.query) });
  });

  server.post<IdPath>('/products/:id/_update', { bodyLimit: 16 * megabyte }, async (request) => {
    const email = requireSession(set, request);
    const { id } = request.params;
    requireMember(findProduct(database, id).group_id, email);
    const { composition_details, ...others } = asObject(request.body);
    if (Object.keys(others).length > 0) throw new ServiceError('qi-bad-request');
    setColors(database, id, asList(composition_details));
    return {};
  });
}
