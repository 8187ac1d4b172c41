/*
 * Runs the store of comparisons on a test database, from new and downloaded records to an edit.
 * The steps build on each other: the edit at the end needs the downloaded record, and the events
 * are compared before it adds its own.
 */
import { joinApp } from '@/app/testing/joinApp';
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { InspectionResult } from '../records/InspectionResult';
import { openTestDatabase } from '../testing/openTestDatabase';
import { InspectionStore } from './InspectionStore';

joinApp();
provideTestEnvironment();

/**
 * Long past, so that a time set by the store is sure to differ.
 */
const locallyUpdatedAt = '2024-01-01T00:00:00.000Z';
const product = { uuid: 'p' };
const comparison = (uuid: string, fields: object = {}) =>
  new InspectionResult({
    uuid,
    sample: product,
    standard: product,
    locallyUpdatedAt,
    isSynced: true,
    ...fields,
  });

it('uploads new and edited comparisons, and lists those whose colours it knows', async () => {
  const { db, emitter, events } = await openTestDatabase();
  const store = new InspectionStore(db, emitter);
  await store.insert(comparison('new'));
  // The sample of "later" is of a kind that gives no wrapper, so it is stored but not listed.
  await store.bulkInsertOrReplace(
    [comparison('downloaded'), comparison('later', { sample: { hex: '#fff' } })],
    {
      silent: true,
    },
  );
  const listed = await store.getAll();
  expect(listed.map(({ uuid }) => uuid).sort()).toEqual(['downloaded', 'new']);
  expect(listed[0].sampleWrapper?.product).toBeInstanceOf(Product);
  // The record said it was synced, but `insert` takes that back and keeps its time.
  expect(await store.getAllUnsynced()).toMatchObject([{ uuid: 'new', locallyUpdatedAt }]);
  // The silent download adds no event.
  expect(events).toEqual([['inspections_updated', 'local']]);

  // Unlike `insert`, an edit also sets a new time.
  await store.insertOrReplace(comparison('downloaded', { extra_data: { notes: 'matt' } }));
  const edited = (await store.getAllUnsynced()).find(({ uuid }) => uuid === 'downloaded');
  expect(edited?.extra_data).toEqual({ notes: 'matt' });
  expect(edited?.locallyUpdatedAt).not.toBe(locallyUpdatedAt);
  await db.close();
});
