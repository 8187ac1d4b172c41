/*
 * Answers a list of books and searches a color library that is written from seed products. Each
 * request must come from the signed-in app before its body is read, and the account must hold the
 * named package before a handler runs. A search body becomes a request of the engine, gets its own
 * paging and filters, and the results leave with their fields renamed.
 */
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { chainsOfMatrix } from '@/search/engine/batchingChain';
import { matchPriorityMatrix } from '@/search/engine/matchPriorityMatrix';
import { searchLibrary } from '@/search/engine/searchLibrary';
import { toSearchRequest } from '@/search/quilletColor/toSearchRequest';
import { openLibrary } from '../../tools/libraries/openLibrary';
import { writeLibrary } from '../../tools/libraries/writeLibrary';
import { answerProduct } from '../search/answerProducts';
import { maxLabs } from '../search/parseSearch';
import { corvaneBooks, corvaneProducts } from '../seed/corvane';
import { megabyte } from '../server/createServer';
import { asCount, asObject, asShortList, optional } from '../server/input';
import type { ServiceSet } from '../store/ServiceSet';
import { requireHolder, requireSignedInApp } from './guards';

const chains = chainsOfMatrix(matchPriorityMatrix);

/** The bridge to the color standards of another firm, with search requests of its own. */
export async function corvaneRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const file = join(set.folder, 'corvane.db');
  let isWritten = false;
  // Nothing is awaited between the check and the flag, so two searches can't both write. If
  // writing throws, the flag stays false and the next search tries again.
  const openColors = () => {
    if (!isWritten) writeLibrary(corvaneProducts(), file, { packageId: 0 });
    isWritten = true;
    return openLibrary(file);
  };

  server.addHook('onRequest', requireSignedInApp(set));
  server.addHook('preHandler', async (request) => void requireHolder(set, request));

  server.get('/books', async () => ({ books: corvaneBooks }));

  server.post('/colors', { bodyLimit: 4 * megabyte }, async (request) => {
    const { skip, limit } = asObject(request.body);
    const page = { offset: optional(skip, asCount), limit: optional(limit, asCount) };
    // The page is spread last, so it replaces any paging that toSearchRequest has set.
    const search = { ...toSearchRequest(request.body), ...page };
    // Called for its check alone: a list that it refuses ends the request before the library is
    // opened.
    asShortList(search.colorTerm?.batchedLabs ?? [], maxLabs);
    // A filter names the group of a book and its title; the title alone is enough.
    const filters = search.filters?.map(({ v }) => ({ k: 'collection', v }));
    const colors = openColors();
    try {
      const results = await searchLibrary(colors, { ...search, filters }, chains);
      return results.map(({ product, deltaE, matchingBatch }) => ({
        product: answerProduct(set, product),
        delta_e: deltaE,
        matching_batch: matchingBatch,
      }));
    } finally {
      // The search is awaited inside the try block, so the library closes after the results are
      // mapped, and also when the search fails.
      colors.close();
    }
  });
}
