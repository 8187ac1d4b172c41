import { config } from '@/account/config';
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

/** The account's own records on their way down. `count` is the number of all that a search finds. */
export const searches = {
  /** Scans of colorimeters. */
  fetchChromaReadingsPaginated: ({ since, ...page }: Page) =>
    searchScans(config.app_data.scans_search, { ...changedAfter(since), sensevalues: { $ne: null } }, page),

  /** Scans of spectral instruments. */
  fetchBrantixReadingsPaginated: ({ since, ...page }: Page) =>
    searchScans(config.app_data.spectrums_search, changedAfter(since), page),

  /** Folders without their items. */
  async searchPalettesPaginated({ since, limit = 20, skip = 0, sort = latestChangeFirst }: SortedPage) {
    const search = { query: changedAfter(since), limit, skip, sort };
    const options = { ...withPackage, headers: { 'No-Items': 'true' } };
    const answer = await post(config.app_data.palettes_search, search, options);
    const { docs, count } = toSearchPage(answer, 'palettes');
    return { palettes: docs, count };
  },

  /** All items of a folder, or with `since` the changed ones. */
  searchPaletteItemsByPaletteId: ({
    paletteId,
    since,
    limit = 50,
    ...page
  }: SortedPage & { paletteId: string }) =>
    searchItems({ paletteID: paletteId, ...(since && changedAfter(since)) }, { limit, ...page }),

  searchPaletteItemsPaginated: ({ since, limit = 20, ...page }: SortedPage) =>
    searchItems(changedAfter(since), { limit, ...page }),
};
