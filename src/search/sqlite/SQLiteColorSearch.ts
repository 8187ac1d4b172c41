/*
 * Offers the engine's functions on one open database and fills in the options that callers leave
 * out. Browsing and text search get their page straight from the engine. A colour search ranks
 * matches first, by the instrument's chain if there is one and otherwise by batch, then cuts the
 * page and loads the products for it. The class keeps no state besides the connection.
 */
import type { Database, SqlValue } from '@/platform/database/types';
import type { BatchingChain } from '../engine/batchingChain';
import { buildOrderByClause, hasFtsTable, searchAllProducts, searchByText } from '../engine/browseProducts';
import { buildFilterWhereClause, type FilterValue, filterGroupsAsWritten } from '../engine/filterCondition';
import type { ColorRow } from '../engine/library.types';
import { getAvailableFilters, selectFilters } from '../engine/libraryFilters';
import { getMetadata } from '../engine/libraryMetadata';
import { findColorCandidates } from '../engine/nearColors';
import { pageOfMatches } from '../engine/pageOfMatches';
import { populateProductData, type SQLiteColorMatch } from '../engine/populateProductData';
import { getProductByUuid, getProductsByUuids } from '../engine/productRows';
import { rankByBatch } from '../engine/rankByBatch';
import { rankByChain } from '../engine/rankByChain';
import type { Match } from '../engine/ranking.types';
import { toConditions } from '../engine/searchConditions';
import type { SearchLab, SortEntry } from '../engine/searchRequest.types';
import { matchingPriorityManager } from '../matchingPriorityManager';

/**
 * What is left out here is filled in by `toPage`: no filters, products, 50 results from the first
 * one on.
 */
export interface PageOptions {
  filters?: readonly FilterValue[];
  searchType?: string;
  limit?: number;
  offset?: number;
}

/**
 * Sorting belongs to browsing and text search; the options of a colour search have no sort
 * entries.
 */
export interface BrowseOptions extends PageOptions {
  sortDescriptors?: readonly SortEntry[];
}

export interface ColorOptions extends PageOptions {
  illuminant?: string;
  observer?: string;
  /** Id of the colour-difference formula. */
  deltaEType?: string;
  disableAdjustedMatching?: boolean;
}

/**
 * The formula is called `deltaE` here but `deltaEType` in `ColorOptions`; `searchByColor` carries
 * it over.
 */
export interface MeasuredColorOptions extends Omit<ColorOptions, 'deltaEType'> {
  deltaE?: string;
  inputModel?: string | null;
  measurementConditionBatch?: string | null;
}

/**
 * Defaults replace `undefined` alone, so a limit of 0 stays 0. Fields that aren't named here don't
 * get through.
 */
const toPage = ({ filters = [], searchType = 'products', limit = 50, offset = 0 }: PageOptions) => ({
  filterGroups: filterGroupsAsWritten(filters),
  searchType,
  limit,
  offset,
});

/**
 * Every ranking gets its options from here, so the chain and the batch ranking share the same
 * defaults, such as the formula `de_2000`.
 */
const toRankingOptions = (options: ColorOptions) => ({
  ...toPage(options),
  ...toConditions(options),
  formula: options.deltaEType ?? 'de_2000',
  disableAdjustedMatching: options.disableAdjustedMatching ?? false,
});

/** The single operations on a package's product database; `searchLibrary` joins them to a whole search. */
export class SQLiteColorSearch {
  /**
   * The connection belongs to whoever passes it in; this class never closes it.
   */
  constructor(readonly db: Database) {}

  /**
   * As arrow functions in fields, these keep their `this` and can be handed on as callbacks.
   */
  getMetadata = () => getMetadata(this.db);

  hasFtsTable = () => hasFtsTable(this.db);

  getAllFilters = () => selectFilters(this.db);

  getAvailableFilters = (selected: readonly FilterValue[]) => getAvailableFilters(this.db, selected);

  getProductByUuid = (uuid: string) => getProductByUuid(this.db, uuid);

  getProductsByUuids = (uuids: readonly string[]) => getProductsByUuids(this.db, uuids);

  buildFilterWhereClause = (filters: readonly FilterValue[], params: SqlValue[]) =>
    buildFilterWhereClause(filters, params);

  buildOrderByClause = buildOrderByClause;

  /**
   * `toPage` would drop the sort entries, so they are taken out first and added again beside the
   * page.
   */
  async searchAllProducts({ sortDescriptors = [], ...options }: BrowseOptions = {}) {
    const products = await searchAllProducts(this.db, { ...toPage(options), sortDescriptors });
    // Each product is wrapped, so that callers find it under `product` just as in a colour match.
    return products.map((product) => ({ product }));
  }

  async searchByText(term: string, { sortDescriptors = [], ...options }: BrowseOptions = {}) {
    const products = await searchByText(this.db, term, { ...toPage(options), sortDescriptors });
    return products.map((product) => ({ product }));
  }

  /**
   * Tries the chain of the instrument and its measurement condition first. If there is no chain,
   * or its page is empty, the batch ranking answers with the same options.
   */
  async searchByColor(labs: readonly SearchLab[], options: MeasuredColorOptions = {}) {
    const { inputModel, measurementConditionBatch } = options;
    // The ranking reads `deltaEType`. Without this copy it would use `de_2000`, whatever formula
    // was asked for.
    const colorOptions = { ...options, deltaEType: options.deltaE };
    const chain = matchingPriorityManager.getBatchingChain(inputModel, measurementConditionBatch);
    const matches = chain ? await this.searchByColorWithChain(labs, chain, colorOptions) : [];
    return matches.length > 0 ? matches : this.searchByColorLegacy(labs, colorOptions);
  }

  /**
   * The options serve twice: complete for the ranking, then for the page that is cut from its
   * matches.
   */
  async searchByColorWithChain(labs: readonly SearchLab[], chain: BatchingChain, options: ColorOptions = {}) {
    return this.pageOf(await rankByChain(this.db, labs, chain, toRankingOptions(options)), options);
  }

  /**
   * Needs no chain, which makes it the fallback of `searchByColor`; paging is the same as with a
   * chain.
   */
  async searchByColorLegacy(labs: readonly SearchLab[], options: ColorOptions = {}) {
    return this.pageOf(await rankByBatch(this.db, labs, toRankingOptions(options)), options);
  }

  /**
   * The batch is given apart from the Lab, so a colour can be looked up under a batch other than
   * its own. The rows come as the engine finds them, without `pageOf`.
   */
  findColorCandidatesForBatch(
    lab: SearchLab,
    batch: string,
    illuminant: string,
    observer: string,
    filters: readonly FilterValue[] = [],
    searchType = 'products',
  ): Promise<ColorRow[]> {
    const choice = { filterGroups: filterGroupsAsWritten(filters), searchType };
    return findColorCandidates(this.db, lab, batch, { illuminant, observer }, choice);
  }

  findColorCandidates(
    lab: SearchLab,
    illuminant: string,
    observer: string,
    filters?: readonly FilterValue[],
    searchType?: string,
  ): Promise<ColorRow[]> {
    // Filters and search type may be `undefined` here; the defaults of the called method then
    // apply.
    return this.findColorCandidatesForBatch(lab, lab.batch, illuminant, observer, filters, searchType);
  }

  populateProductData = (page: readonly Match[]) => populateProductData(this.db, page);

  /**
   * The page is cut before product data is loaded, so matches outside it cost no loading. An
   * offset of 1 with a limit of 1 asks for the second match alone.
   */
  private async pageOf(matches: readonly Match[], options: PageOptions): Promise<SQLiteColorMatch[]> {
    const { offset, limit } = toPage(options);
    return this.populateProductData(await pageOfMatches(this.db, matches, offset, limit));
  }
}
