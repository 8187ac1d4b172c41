/*
 * Puts the data store on `globalThis.datastore`, with helpers that fill it, write a file in an
 * older layout and time a piece of work. `saveCollection` goes through the stores of `DataStore`,
 * whereas `createOldFile` writes its tables directly with SQL. `watchPage` takes the work as a
 * function, so it can measure any of the others. The page itself draws nothing.
 */
import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { DataStore } from '@/datastore/DataStore';
import { findNeededPictures } from '@/datastore/file/findNeededPictures';
import { InspectionResult } from '@/datastore/records/InspectionResult';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { database } from '@/platform/database';

const newScan = () => new Scan({ colorReading: ColorReading.fromJSON(colorZephor3Scan) });

/**
 * The same index gives the same uuid, so folders share their products. Batch 95 has only a Lab
 * value and no spectrum, unlike the other two.
 */
const newProduct = (index: number) =>
  Product.fromAppDataJSON({
    uuid: `product-${index}`,
    attrs: [{ Name: `Mustard ${index}` }, { Code: `X${index}` }, { Vendor: 'Acme' }, { Collection: 'Walls' }],
    colors: [
      {
        hex: '#d3a82c',
        lab: colorZephor3Scan.adjusted_lab,
        mcs: ['cz2-2', 'bx1-2', '95'].map((batch) => ({
          device_batch: batch,
          device_lab: colorZephor3Scan.adjusted_lab,
          spectrum: batch === '95' ? undefined : colorZephor3Scan.batched_curves[0].curve,
        })),
      },
    ],
  });

/** Folders with as many colours as given, every other one a product, and comparisons of such colours. */
async function saveCollection(itemCounts: readonly number[], comparisonCount: number) {
  const { paletteStore, paletteItemStore, inspectionStore, scanStore } = DataStore;
  const folders = itemCounts.map(
    (_, index) => new Palette({ uuid: `folder-${index}`, name: `Room ${index}` }),
  );
  await paletteStore.bulkInsertOrReplace(folders);
  // The folders share these 100 scans. Items at even places are products and those at odd places
  // scans, so item 1 and item 101 both hold `scans[1]`.
  const scans = Array.from({ length: 100 }, newScan);
  await scanStore.bulkInsertOrReplace(scans);
  for (const [folderIndex, { uuid: paletteID }] of folders.entries()) {
    const items = Array.from({ length: itemCounts[folderIndex] }, (_, index) =>
      index % 2 === 0
        ? PaletteItem.fromProduct({ product: newProduct(index), paletteID })
        : PaletteItem.fromScan({ scan: scans[index % scans.length], paletteID }),
    );
    await paletteItemStore.bulkInsertOrReplace(items);
  }
  const comparisons = Array.from({ length: comparisonCount }, (_, index) => {
    const standardWrapper = newProduct(index).asWrapper();
    const sampleWrapper = scans[index % scans.length].colorReading.asWrapper();
    return new InspectionResult({ standardWrapper, sampleWrapper });
  });
  await inspectionStore.bulkInsertOrReplace(comparisons);
}

/**
 * `PaletteItems` has two more columns. `fill` names only these six, so the two stay NULL there.
 */
const columns = `uuid TEXT PRIMARY KEY NOT NULL, locallyCreatedAt TEXT, locallyUpdatedAt TEXT, isSynced INTEGER,
  isDeleted INTEGER, json TEXT`;

/** A file of the time when records had their times as texts. */
async function createOldFile(key: string, scanCount: number, itemCount: number) {
  const file = await database.open(`appdata-${key}.db`);
  await file.run('CREATE TABLE Version (id INTEGER PRIMARY KEY NOT NULL, versionNum INTEGER)');
  // SQLite keeps 2.1 as it is in an INTEGER column, since it can't become a whole number without
  // loss.
  await file.run('INSERT INTO Version VALUES (1, 2.1)');
  await file.run(`CREATE TABLE Scans (${columns})`);
  await file.run(`CREATE TABLE Palettes (${columns})`);
  await file.run(`CREATE TABLE InspectionResults (${columns})`);
  await file.run(`CREATE TABLE PaletteItems (${columns}, isImage INTEGER, paletteID TEXT)`);

  // One statement makes all the rows: a count of 3 yields the numbers 1, 2 and 3, which become the
  // uuids. The first row comes before the comparison, so even a count of 0 would insert one. The
  // table's name stands in the text because SQL can't bind names.
  const fill = (table: string, count: number, json: object) =>
    file.run(
      `INSERT INTO ${table} (uuid, locallyCreatedAt, locallyUpdatedAt, isSynced, isDeleted, json)
      WITH RECURSIVE numbers (number) AS (SELECT 1 UNION ALL SELECT number + 1 FROM numbers WHERE number < ?)
      SELECT number, '2024-03-05T14:07:09.999Z', '2024-03-05T14:07:09.999Z', 1, 0, ? FROM numbers`,
      [count, JSON.stringify(json)],
    );
  const spectrumReading = newScan().toServerJSON();
  const attrs = [{ Name: 'Mustard' }, { Code: 'X123' }, { Brand: 'Acme' }];
  await fill('Scans', scanCount, spectrumReading);
  await fill('PaletteItems', itemCount, { spectrumReading, product: { uuid: 'product', attrs } });
  await file.close();
}

/**
 * Resolves to the frame's timestamp, which runs on the same clock as `performance.now()`.
 */
const nextFrame = () => new Promise<number>(requestAnimationFrame);

/** How long some work takes, and the longest that the page stood still meanwhile. */
async function watchPage(work: () => Promise<unknown>) {
  const start = await nextFrame();
  let end: number | undefined;
  // Set on failure too, as the loop below would otherwise go on forever.
  const done = work().finally(() => {
    end = performance.now();
  });
  let longestPause = 0;
  let last = start;
  // Runs on to the first frame after the end, so that a pause lasting until then still counts.
  // With frames at 0, 16 and 216 and work that ends at 200, `ms` is 200 and the longest pause 200.
  while (last < (end ?? Number.POSITIVE_INFINITY)) {
    const now = await nextFrame();
    longestPause = Math.max(longestPause, now - last);
    last = now;
  }
  // An error in the work reaches the caller here, after the loop has stopped.
  await done;
  return { ms: (end ?? last) - start, longestPause };
}

const facilities = { DataStore, findNeededPictures, newScan, saveCollection, createOldFile, watchPage };

declare global {
  // Has to be `var`: `let` or `const` would not become a property of `globalThis` for the type
  // checker.
  var datastore: typeof facilities;
}
globalThis.datastore = facilities;

/** An account's database without the app around it. */
export const DatastorePage = () => null;
