/*
 * Serves the quality-control documents, with the same set of routes for each collection in
 * `jobCollections`, plus one manifest over all. Every route first finds the account, then either
 * searches within conditions built for that account or changes data inside a transaction.
 * `requireHolder` gives the account for the manifest, for saving and for searches that reach
 * shared documents; `requireSession` gives it for the rest.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { inCollection, jobCollections, ownedBy, readableBy } from '../qualityControl/access';
import { addMembers, listMembers, revokeMembers, setMemberStatus } from '../qualityControl/members';
import { readManifest } from '../qualityControl/readManifest';
import { saveJobDocuments } from '../qualityControl/saveJobDocuments';
import { megabyte } from '../server/createServer';
import { namePauses } from '../store/clock';
import { joinConditions, parseQuery, type SqlPart } from '../store/documentQuery';
import { searchDocuments } from '../store/documents';
import type { ServiceSet } from '../store/ServiceSet';
import { requireHolder, requireSession, requireSignedInApp } from './guards';

const bodyLimit = 200 * megabyte;

/** Jobs of quality control, which teams share. */
export async function qualityControlRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const { database } = set;
  server.addHook('onRequest', requireSignedInApp(set));

  // The scope comes from the route and the query from the body, so each route must pass all the
  // limits on what its caller may see.
  const search = (request: FastifyRequest, ...scope: SqlPart[]) =>
    searchDocuments(database, joinConditions(scope), parseQuery(request.body));

  server.post('/_sync/_manifest', async (request) => ({
    ...readManifest(database, requireHolder(set, request)),
    ...namePauses(database),
  }));

  for (const collection of jobCollections) {
    // Registers a change that answers with an empty object. `work` has to be synchronous, because
    // its result is not awaited and the transaction would end before it.
    const change = (path: string, work: (account: string, body: unknown) => void) =>
      server.post(`/${collection}/${path}`, async (request) => {
        const account = requireSession(set, request);
        database.transaction(() => work(account, request.body));
        return {};
      });

    server.post(`/${collection}`, { bodyLimit }, async (request) => {
      const account = requireHolder(set, request);
      const ignored = database.transaction(() =>
        saveJobDocuments(database, collection, account, request.body),
      );
      // Documents that were not stored are named in a successful answer, so the caller has to look
      // at `ignored` as well as the status.
      return ignored.length > 0 ? { ignored } : {};
    });

    server.post(`/${collection}/_search`, { bodyLimit }, async (request) => {
      const account = requireSession(set, request);
      const { documents, count } = search(request, inCollection(collection), ownedBy(account));
      return { docs: documents, count };
    });

    server.post(`/${collection}/_searchShared`, { bodyLimit }, async (request) => {
      const account = requireHolder(set, request);
      const owned = ownedBy(account);
      // Keeps the other fields of the condition and negates its SQL. `NOT` binds tighter than
      // `AND` and `OR`, so `ownedBy` must give a single or bracketed condition.
      const ofOthers = { ...owned, sql: `NOT ${owned.sql}` };
      const { documents, count } = search(request, inCollection(collection), readableBy(account), ofOthers);
      return { items: documents, count };
    });

    server.post(`/_sync/${collection}/_search`, { bodyLimit }, async (request) => {
      const account = requireHolder(set, request);
      const { documents, count } = search(request, inCollection(collection), readableBy(account));
      return { docs: documents, count };
    });

    server.get(`/${collection}/_share`, async (request) => ({
      items: listMembers(database, collection, requireSession(set, request)),
    }));
    change('_share', (account, body) => addMembers(database, collection, account, body));
    change('_revoke', (account, body) => revokeMembers(database, collection, account, body));
    // Only jobs can be accepted, which is why `setMemberStatus` is given no collection.
    if (collection === 'jobs') {
      change('_accept', (account, body) => setMemberStatus(database, account, body));
    }
  }
}
