import { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { DataStore } from '@/datastore/DataStore';
import { database } from '@/platform/database';

const newScan = () => new Scan({ colorReading: ColorReading.fromJSON(colorZephor3Scan) });

const columns = `uuid TEXT PRIMARY KEY NOT NULL, locallyCreatedAt TEXT, locallyUpdatedAt TEXT, isSynced INTEGER,
  isDeleted INTEGER, json TEXT`;

/** A file of the time when records had their times as texts. */
async function createOldFile(key: string, scanCount: number, itemCount: number) {
  const file = await database.open(`appdata-${key}.db`);
  await file.run('CREATE TABLE Version (id INTEGER PRIMARY KEY NOT NULL, versionNum INTEGER)');
  await file.run('INSERT INTO Version VALUES (1, 2.1)');
  await file.run(`CREATE TABLE Scans (${columns})`);
  await file.run(`CREATE TABLE Palettes (${columns})`);
  await file.run(`CREATE TABLE InspectionResults (${columns})`);
  await file.run(`CREATE TABLE PaletteItems (${columns}, isImage INTEGER, paletteID TEXT)`);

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

/** How long some work takes, and the longest that the page stood still meanwhile. */
async function watchPage(work: () => Promise<unknown>) {
  const start = performance.now();
  let longestPause = 0;
  let last = start;
  let frame = 0;
  const next = () => {
    const now = performance.now();
    longestPause = Math.max(longestPause, now - last);
    last = now;
    frame = requestAnimationFrame(next);
  };
  next();
  await work();
  cancelAnimationFrame(frame);
  return { ms: performance.now() - start, longestPause };
}

const facilities = { DataStore, newScan, createOldFile, watchPage };

declare global {
  var datastore: typeof facilities;
}
globalThis.datastore = facilities;

/** An account's database without the app around it. */
export const DatastorePage = () => null;
