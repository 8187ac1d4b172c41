/*
 * Writes real library files and reads them through the module's own functions. Connections are
 * kept per package for the whole run, so each test has a package id of its own and can't meet the
 * connection of another.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { files } from '@/platform/files';
import { greyLibrary } from '../../../tools/libraries/products/greys';
import { writeLibrary } from '../../../tools/libraries/writeLibrary';
import { executeSQLiteSearch } from './executeSQLiteSearch';
import {
  closeSQLiteDatabase,
  getSQLiteAvailableFilters,
  getSQLiteDatabasePath,
  getSQLiteFilters,
  getSQLiteSearch,
} from './productDatabases';

// `void` drops the path that `mkdirSync` returns, so the hook returns nothing.
beforeAll(() => void mkdirSync(files.documents, { recursive: true }));

/**
 * The earlier file goes first, so that the library is written to a fresh one. A connection that is
 * still open must be closed before this.
 */
const install = async (packageId: string, products = greyLibrary()) => {
  await files.remove(getSQLiteDatabasePath(packageId));
  writeLibrary(products, getSQLiteDatabasePath(packageId), { packageId: Number(packageId) });
};

it('finds nothing without a usable file, and everything once a download has brought it', async () => {
  expect(await getSQLiteFilters('1')).toEqual([]);
  // SQLite opens an empty file as a database without tables. That counts as no database and isn't
  // remembered, so the library installed next is found.
  writeFileSync(getSQLiteDatabasePath('1'), '');
  expect(await executeSQLiteSearch('1', { textTerm: 'grey' })).toEqual([]);
  await install('1');
  expect(await executeSQLiteSearch('1', { textTerm: 'grey' })).toHaveLength(4);
});

it('reads the new file after a replacement, even if somebody asked while the old one closed', async () => {
  await install('2');
  // The first call puts its opening connection into the map before the second one looks there, so
  // closing has to wait for the opening and then end it.
  await Promise.all([getSQLiteSearch('2'), closeSQLiteDatabase('2')]);
  // The new library has a single product, so one result proves that the old file is no longer
  // read.
  await install('2', greyLibrary().slice(0, 1));
  const search = await getSQLiteSearch('2');
  expect(await search?.searchAllProducts()).toHaveLength(1);
});

it('narrows filters, and ranks by the chain of the instrument', async () => {
  await install('3');
  const brand = [{ k: 'brand', v: 'Alpha' }];
  const valuesOf = (filters: { k: string; v: string }[]) =>
    filters.filter(({ k }) => k === 'brand').map(({ v }) => v);
  expect(valuesOf(await getSQLiteFilters('3'))).toEqual(['Alpha', 'Beta', 'Gamma']);
  expect(valuesOf(await getSQLiteAvailableFilters('3', brand))).toEqual(['Alpha']);

  const conditions = { illuminant: 'D50', observer: 'TWO_DEGREE' };
  const lab = { L: 52.9495, a: 0, b: 0, batch: 'bx1-2', ...conditions };
  const search = await getSQLiteSearch('3');
  // Asks for the second match among the products of Alpha. The chain entry in the result shows
  // that the instrument's chain found it and not the batch ranking.
  const matches = await search?.searchByColor([lab], {
    inputModel: '11.1',
    filters: brand,
    limit: 1,
    offset: 1,
  });
  expect(matches).toMatchObject([
    { product: { code: 'T-1' }, matchingBatch: 'bx1-2', matchingChainEntry: { lookupKey: '11.1' } },
  ]);
});
