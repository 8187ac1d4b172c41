/*
 * Answers a search request from one library database. A request with a colour is ranked by
 * `rankInSteps` and cut to a page, any other goes to the text search; both ways end in a short
 * list of uuids with details of the match. The full products are then read for that page alone and
 * joined to the list, whose order is kept.
 */
import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import { standardConditions } from '@/color-science/conditions';
import { groupBy } from '@/lib/groupBy';
import type { DatabaseTask, SqlConnection } from '@/platform/database/types';
import type { BatchingChains } from './batchingChain';
import { searchByText } from './browseProducts';
import { findFilterGroups } from './filterCondition';
import { fullProductToJSON, type ProductJson } from './fullProductToJSON';
import type { ProductRow } from './library.types';
import { pageOfMatches } from './pageOfMatches';
import { populateProductData, type SQLiteColorMatch } from './populateProductData';
import { getCurves, getRowSets, hasTable } from './productRows';
import { rankInSteps } from './rankInSteps';
import { toConditions } from './searchConditions';
import type {
  ColorTerm,
  MatchedLab,
  SearchLab,
  SearchRequest,
  SQLiteSearchResult,
} from './searchRequest.types';

const defaultPageSize = 50;

async function searchByColor(
  connection: SqlConnection,
  { colorTerm, ...request }: SearchRequest & { colorTerm: ColorTerm },
  chains: BatchingChains,
): Promise<SQLiteColorMatch[]> {
  const { auxSearchLab } = colorTerm;
  // A copy, since the push below would otherwise add the extra Lab to the caller's own request.
  const labs: SearchLab[] = [...colorTerm.batchedLabs];
  // The conditions are added here because `auxSearchLab` carries none. When another light is asked
  // for, `rankInSteps` leaves this Lab out of its first step.
  if (auxSearchLab) labs.push({ ...auxSearchLab, batch: BATCH_ADJUSTED, ...standardConditions });

  const options = request.colorSearchOpts ?? {};
  const { maxDeltaE = Number.POSITIVE_INFINITY, offset = 0, limit = defaultPageSize } = request;
  // Pages are cut after the ranking, so it has to yield those before the page as well: offset 40
  // and limit 5 need the best 45.
  const matches = await rankInSteps(connection, chains, labs, {
    ...toConditions(options),
    formula: options.delta_e ?? 'de_2000',
    disableAdjustedMatching: options.disableAdjustedMatching ?? false,
    inputModel: colorTerm.model,
    measurementConditionBatch: options.measurementConditionBatch,
    filterGroups: await findFilterGroups(connection, request.filters ?? []),
    searchType: request.searchType ?? 'products',
    maxDeltaE,
    count: offset + limit,
  });
  // The ranking may return matches beyond `maxDeltaE`. They have to go before the page is cut, or
  // they would take up places on it.
  const closeEnough = matches.filter(({ deltaE }) => deltaE <= maxDeltaE);
  return populateProductData(connection, await pageOfMatches(connection, closeEnough, offset, limit));
}

async function searchWithoutColor(
  connection: SqlConnection,
  { textTerm = '', filters = [], sortDescriptors = [], searchType = 'products', ...page }: SearchRequest,
): Promise<ProductRow[]> {
  return searchByText(connection, textTerm, {
    filterGroups: await findFilterGroups(connection, filters),
    sortDescriptors,
    searchType,
    limit: page.limit ?? defaultPageSize,
    offset: page.offset ?? 0,
  });
}

/**
 * A model that is null or missing leaves no key behind, as `MatchedLab` allows no null.
 */
const toMatchedLab = ({ L, a, b, illuminant, observer, batch, model }: SearchLab): MatchedLab => ({
  lab: { L, a, b, illuminant, observer },
  batch,
  ...(model && { model }),
});

/**
 * The chain entry and its priority appear together or not at all; without an entry no chain
 * decided.
 */
const toResult = (match: SQLiteColorMatch) => ({
  matchedColorIndex: match.matchingColorIndex,
  deltaE: match.deltaE,
  matchingBatch: match.matchingBatch,
  matchingLab: toMatchedLab(match.matchingLab),
  inputLab: toMatchedLab(match.inputLab),
  ...(match.matchingChainEntry && {
    matchingChainEntry: match.matchingChainEntry,
    matchPriorityValue: match.matchPriorityValue,
  }),
});

/**
 * Keyed by uuid, so that the caller can restore the order of its matches whatever order the rows
 * come in.
 */
async function readProducts(
  connection: SqlConnection,
  uuids: readonly string[],
): Promise<Map<string, ProductJson>> {
  const rowSets = await getRowSets(connection, uuids);
  const ids = rowSets.map(({ product }) => product.id);
  // SQLite fails on a query that names a missing table, so a database without curves is asked for
  // none. Its products then get `undefined` as curves.
  const rows = (await hasTable(connection, 'product_curves')) ? await getCurves(connection, ids) : [];
  const curves = groupBy(rows, ({ product_id }) => product_id);
  return new Map(
    rowSets.map((rowSet) => [
      rowSet.product.uuid,
      fullProductToJSON({ ...rowSet, curves: curves.get(rowSet.product.id) }),
    ]),
  );
}

/** The products of a library that fit a colour or a text best, or all of them, page by page. */
export async function searchLibrary(
  connection: SqlConnection,
  request: SearchRequest,
  chains: BatchingChains,
): Promise<SQLiteSearchResult[]> {
  const { colorTerm } = request;
  // Both ways yield the same shape. Without a colour there is nothing to compare, so the first
  // colour stands for the product and no difference is given.
  const found = colorTerm
    ? (await searchByColor(connection, { ...request, colorTerm }, chains)).map((match) => ({
        uuid: match.product.uuid,
        match: toResult(match),
      }))
    : (await searchWithoutColor(connection, request)).map(({ uuid }) => ({
        uuid,
        match: { matchedColorIndex: 0 },
      }));
  const products = await readProducts(
    connection,
    found.map(({ uuid }) => uuid),
  );
  // A uuid for which no product was read is dropped, which can make the page shorter than its
  // limit.
  return found.flatMap(({ uuid, match }) => {
    const product = products.get(uuid);
    return product ? [{ ...match, product }] : [];
  });
}

/** The search as the database's worker runs it. */
export const searchLibraryTask: DatabaseTask<
  { request: SearchRequest; chains: BatchingChains },
  SQLiteSearchResult[]
> = {
  name: 'searchLibrary',
  run: (connection, { request, chains }) => searchLibrary(connection, request, chains),
};
