/*
 * Checks what a record takes from its stored form and what from the environment, the form sent to
 * the server, and the shape of new uuids.
 */
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { ADBase } from './ADBase';
import { provideTestEnvironment } from './testing/provideTestEnvironment';

beforeEach(() => provideTestEnvironment());

it('fills in what a new record lacks', () => {
  // The two times are read one after the other; only a clock that stands still makes them equal
  // below.
  jest.useFakeTimers();
  const record = new ADBase({ _id: 'stored-id', platform_id: '' });
  expect(record).toMatchObject({
    uuid: 'stored-id',
    isSynced: false,
    appVersionCreator: '5.12.0',
    platform_id: 'test-platform',
    organization_id: 'test-brand',
  });
  expect(record.baseToServerJSON()).toMatchObject({ _id: 'stored-id', isDeleted: false });
  expect(record.locallyCreatedAt).toBe(record.locallyUpdatedAt);
  expect(new ADBase().uuid).not.toBe(new ADBase().uuid);
});

it('makes uuids of version 4', () => {
  const uuids = Array.from({ length: 200 }, CreateUUID);
  for (const uuid of uuids) {
    expect(uuid).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  }
  // Character 19 opens the fourth group and may be 8, 9, a or b. With 200 random uuids, missing
  // one of the four is practically impossible.
  expect(new Set(uuids.map((uuid) => uuid[19]))).toEqual(new Set('89ab'));
});
