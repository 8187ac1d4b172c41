import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { asEmail } from '../accounts/accounts';
import { deleteGroup, deleteProduct, findProduct, makeGroup, resizeGroup } from '../colorLibrary/editGroups';
import { membersOf } from '../colorLibrary/groups';
import { addLargeLibrary } from '../seed/colorLibrary';
import { asCount, asList, asObject, asText } from '../server/input';
import type { ServiceSet } from '../store/ServiceSet';
import type { Broker } from './broker';

interface IdPath {
  Params: { id: string };
}

/** Changes that people make on the real service's own pages, of which phones only hear. */
export async function colorLibraryTestRoutes(
  server: FastifyInstance,
  { set, broker }: { set: ServiceSet; broker: Broker },
) {
  const { database } = set;
  server.addHook('preHandler', async () => addLargeLibrary(set));

  const notify = (members: readonly string[], action: 'create' | 'update' | 'delete', id: string) => {
    for (const email of members) {
      broker.publish(`quilletCloud/${email}/productGroups/${id}`, {
        source_device_uuid: 'server',
        quilletCloud: { action, id, type: 'product-group' },
      });
    }
    return {};
  };

  server.post('/groups', async (request) => {
    const { name, owner, members, products } = asObject(request.body);
    const id = randomUUID();
    makeGroup(database, {
      id,
      name: asText(name),
      owner: asEmail(owner),
      members: asList(members).map(asEmail),
      products: asCount(products),
    });
    notify(membersOf(database, id), 'create', id);
    return { dbid: id };
  });

  server.post<IdPath>('/groups/:id', async (request) => {
    const { id } = request.params;
    resizeGroup(database, id, asCount(asObject(request.body).products));
    return notify(membersOf(database, id), 'update', id);
  });

  server.delete<IdPath>('/groups/:id', async (request) => {
    const { id } = request.params;
    const members = membersOf(database, id);
    deleteGroup(database, id);
    return notify(members, 'delete', id);
  });

  server.delete<IdPath>('/products/:id', async (request) => {
    const { group_id } = findProduct(database, request.params.id);
    deleteProduct(database, request.params.id);
    return notify(membersOf(database, group_id), 'update', group_id);
  });
}
