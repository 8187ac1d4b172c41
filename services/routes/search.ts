/*
 * Serves product search, filters and product counts from the library of a package. Each route
 * finds the account by its session and then the package it may use, before it opens a library or
 * filter file. Searches run through the shared engine and are turned into the app's answer form at
 * the end, while filters are worked out from a separate JSON index.
 */
import { readFile } from 'node:fs/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { chainsOfMatrix } from '@/search/engine/batchingChain';
import type { FilterIndex } from '@/search/engine/filterIndex';
import { getMetadata } from '@/search/engine/libraryMetadata';
import { matchPriorityMatrix } from '@/search/engine/matchPriorityMatrix';
import { searchLibrary } from '@/search/engine/searchLibrary';
import { findHeldPackage } from '../accounts/subscriptions';
import { findLibrary, withLibrary } from '../libraries/findLibrary';
import { answerFilters } from '../search/answerFilters';
import { answerMatch } from '../search/answerProducts';
import { parseFilter, parseSearch } from '../search/parseSearch';
import { megabyte } from '../server/createServer';
import { asObject } from '../server/input';
import type { ServiceSet } from '../store/ServiceSet';
import { headerOf, requirePackage, requireSession, requireSignedInApp } from './guards';

const bodyLimit = 4 * megabyte;
/**
 * Worked out once when the module loads, since every search uses the same chains.
 */
const chains = chainsOfMatrix(matchPriorityMatrix);

/** Product search over the same libraries, and with the same engine, as on the phone. */
export async function searchRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const options = { bodyLimit, onRequest: requireSignedInApp(set) };

  // The session comes first, because the package is checked against the account it belongs to.
  const packageOf = (request: FastifyRequest) => requirePackage(set, request, requireSession(set, request));

  const filtersOf = async (request: FastifyRequest, kind: 'products' | 'inspirations') => {
    const { filters } = await findLibrary(set, packageOf(request));
    // The index is read and parsed anew on each request, so a changed file takes effect without a
    // restart.
    const index: FilterIndex = JSON.parse(await readFile(filters, 'utf8'));
    return answerFilters(index, kind, parseFilter(asObject(request.body).filter));
  };

  server.post('/search2', options, async (request) => {
    // Checked before the search is parsed, so a caller without the package is refused whatever the
    // body holds.
    const packageId = packageOf(request);
    const search = parseSearch(asObject(request.body).search);
    const results = await withLibrary(set, packageId, (library) => searchLibrary(library, search, chains));
    return { products: results.map((result) => answerMatch(set, result)) };
  });

  server.post('/filters2', options, (request) => filtersOf(request, 'products'));
  server.post('/filters/inspirations', options, (request) => filtersOf(request, 'inspirations'));

  // The choice of brands asks without the app's token.
  const requireUser = async (request: FastifyRequest) => void requireSession(set, request);
  server.post('/filters3', { bodyLimit, onRequest: requireUser }, async (request) => {
    const { all_filters } = await filtersOf(request, 'products');
    // Passes on only the full list and leaves out the other lists that `filtersOf` gives.
    return { all_filters };
  });

  server.post('/count', options, async (request) => {
    const account = requireSession(set, request);
    // The app names the package by its own id here, or by the account's record of it.
    const named = Number(headerOf(request, 'Cas-Sub-Id'));
    // The package's own id is tried first and wins. If the account holds no package with that
    // number, `packageOf` reads the header as the account's record instead and refuses when that
    // fails too.
    const packageId = findHeldPackage(set, account, named, 'package_id') ?? packageOf(request);
    const { productCount } = await withLibrary(set, packageId, getMetadata);
    return { count: Number(productCount) };
  });
}
