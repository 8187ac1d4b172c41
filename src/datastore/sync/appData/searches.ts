import { config } from '@/account/config';
import type { JsonRecord } from '@/lib/json';
import { readPauses } from '../lostTimes';
import { documents } from './documents';
import { post, withPackage } from './request';
import { toSearchPage } from './searchPage';

interface Page {
  /** Only what is newer. */
  since?: Date;
  limit?: number;
  skip?: number;
}

interface SortedPage extends Page {
  /** One text or a list of them: "updatedAt:-1" puts the latest change first. */
  sort?: string | readonly string[];
}

const newestFirst = 'locallyCreatedAt:-1';
const latestChangeFirst = 'updatedAt:-1';

const changedAfter = (since?: Date) => ({ updatedAt: { $gt: since } });

async function searchScans(address: string, query: object, { limit = 20, skip = 0 }: Page) {
  const answer = await post(address, { query, sort: newestFirst, limit, skip }, withPackage);
  const { docs, count } = toSearchPage(answer, 'scans');
  return { scans: docs, count };
}

async function searchItems(query: object, { limit, skip = 0, sort = latestChangeFirst }: SortedPage) {
  const answer = await post(config.app_data.palette_items_search, { query, limit, skip, sort }, withPackage);
  const { docs, count } = toSearchPage(answer, 'items');
  return { items: docs, count };
}

/** Folders without their items. */
async function searchPalettes(query: object, { limit = 20, skip = 0, sort = latestChangeFirst }: SortedPage) {
  const options = { ...withPackage, headers: { 'No-Items': 'true' } };
  const answer = await post(config.app_data.palettes_search, { query, limit, skip, sort }, options);
  const { docs, count } = toSearchPage(answer, 'palettes');
  return { palettes: docs, count, pauses: readPauses(answer) };
}

/** Searches of one kind of records each, by any query. */
export const searchCopies = {
  async scans(query: object, page: Page) {
    const { scans: docs, count } = await searchScans(config.app_data.scans_search, query, page);
    return { docs, count };
  },
  async spectrums(query: object, page: Page) {
    const { scans: docs, count } = await searchScans(config.app_data.spectrums_search, query, page);
    return { docs, count };
  },
  async paletteItems(query: object, page: Page) {
    const { items: docs, count } = await searchItems(query, page);
    return { docs, count };
  },
  async palettes(query: object, page: Page) {
    const { palettes: docs, ...others } = await searchPalettes(query, page);
    return { docs, ...others };
  },
  inspections: async (query: JsonRecord, page: Page) =>
    toSearchPage(await documents.searchDocuments('app_inspections', { query, ...page }), 'docs'),
};

/** The account's own records on their way down. `count` is the number of all that a search finds. */
export const searches = {
  /** Scans of colorimeters. */
  fetchChromaReadingsPaginated: ({ since, ...page }: Page) =>
    searchScans(config.app_data.scans_search, { ...changedAfter(since), sensevalues: { $ne: null } }, page),

  /** Scans of spectral instruments. */
  fetchBrantixReadingsPaginated: ({ since, ...page }: Page) =>
    searchScans(config.app_data.spectrums_search, changedAfter(since), page),

  /** Asks for no folder, as an answer about them names all pauses. */
  fetchPauses: async () => (await searchPalettes({ _id: { $in: [] } }, { limit: 1 })).pauses,

  searchPalettesPaginated: ({ since, ...page }: SortedPage) => searchPalettes(changedAfter(since), page),

  /** The items of some folders, in the order of their ids; with `after` those behind that id. */
  searchPaletteItemsByPaletteIds: ({
    paletteIds,
    after,
    limit,
  }: {
    paletteIds: readonly string[];
    after?: string;
    limit: number;
  }) =>
    searchItems(
      { paletteID: { $in: paletteIds }, ...(after && { _id: { $gt: after } }) },
      { limit, sort: '_id:1' },
    ),

  searchPaletteItemsPaginated: ({ since, limit = 20, ...page }: SortedPage) =>
    searchItems(changedAfter(since), { limit, ...page }),
};
