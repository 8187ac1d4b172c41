/*
 * Runs OpenLibrary against the real LibraryDataStore, with 120 products stored afresh and read
 * before each test. The tests act as the page does: toggle opens a product, startScan keeps the
 * target of that moment, and endScan saves a reading to it. What the view shows and what the store
 * holds are checked separately, because they may differ: blank places are shown but not stored.
 */
import { waitFor } from '@testing-library/react-native';
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import { resultsOf } from '@/search/SearchOutcome';
import { OpenLibrary, type ScanTarget } from './OpenLibrary';

const groupId = 'paints';
/**
 * More than the 100 products read at a time, so 20 are left for loadMore.
 */
const count = 120;

/**
 * Product 2 alone has colours; each of the others gets a blank place when it is opened.
 */
const toDocument = (number: number) => ({
  dbid: `${number}`,
  collection_uuids: [groupId],
  sorts: { name: `Paint ${number}`, vendor_order: number },
  composition_details: number === 2 ? [{ hex: '#123456' }, { hex: '#654321' }] : [],
});

/**
 * A flat curve gives a neutral grey: 0.2 in linear light is about 0.4845 in sRGB, and 0.4845 × 255
 * is about 124, hex 7c, hence the "#7c7c7c" expected below.
 */
const grey = ColorReading.fromJSON({
  model: '11.0',
  batch: 'bx1-1',
  batched_curves: [{ batch: 'bx1-1', curve: { start: 400, step: 10, curve: Array(31).fill(0.2) } }],
});

let library: OpenLibrary;

beforeAll(async () => {
  provideTestEnvironment();
  await LibraryDataStore.startAndInit('owner@example.com');
});
beforeEach(async () => {
  const documents = Array.from({ length: count }, (_, index) => toDocument(index + 1));
  // Deleted first, so that no colour stored by the test before remains.
  await LibraryDataStore.deleteProducts(documents.map(({ dbid }) => dbid));
  await LibraryDataStore.saveProducts(groupId, documents);
  library = new OpenLibrary(groupId);
  await library.ask();
});

const shown = () => resultsOf(library.snapshot().outcome) ?? [];
const ids = () => shown().map(({ dbid }) => dbid);
const colorsOf = (dbid: string) =>
  shown()
    .find((product) => product.dbid === dbid)
    ?.composition_details.map(({ isBlankDetail, hex }) => (isBlankDetail ? 'blank' : hex));
const storedColorsOf = async (dbid: string) => (await LibraryDataStore.getProducts([dbid]))[0].hex_colors;

/** What a scan that starts now is for. */
function startScan(): ScanTarget {
  // Read once and kept, as the getter would follow the user to another colour.
  const { target } = library;
  if (!target) throw new Error('No colour is chosen');
  return target;
}
const endScan = (target: ScanTarget) =>
  library.save(target, (detail) => detail.addMCFromColorReading(grey, 'me'));

it('reads on where the list ends, also after a measurement has changed the order', async () => {
  await library.ask({ sortKey: 'updated_at', dir: 'ascending' });
  expect([ids().length, library.snapshot().isAllRead]).toEqual([100, false]);
  library.toggle(ids()[0]);
  // Saving should move this product to the end of the order by date. The ids were fixed by ask, so
  // the next part still starts at the 101st; counting anew from the store could skip one product
  // and repeat another.
  await endScan(startScan());
  await library.loadMore();
  expect([new Set(ids()).size, library.snapshot().isAllRead]).toEqual([count, true]);
});

it('shows the answer to the latest question', async () => {
  // Neither question is awaited before the next call. The second makes the first outdated, and
  // loadMore returns at once because ask has emptied the ids.
  const answers = [library.ask({ searchString: 'paint 11*' }), library.ask({ searchString: '119*' })];
  await Promise.all([...answers, library.loadMore()]);
  expect(ids()).toEqual(['119']);
});

it('keeps places without a colour only as long as their product is open', () => {
  library.toggle('1');
  expect(colorsOf('1')).toEqual(['blank']);
  library.toggle('2');
  library.addDetail();
  expect([colorsOf('1'), colorsOf('2')]).toEqual([[], ['#123456', '#654321', 'blank']]);
  library.toggle('2');
  expect(colorsOf('2')).toEqual(['#123456', '#654321']);
});

// Each case moves the selection between the start and the end of a scan. The target taken before
// must decide where the reading goes, not what is chosen by then.
it.each<[string, () => unknown]>([
  ['chosen another colour', () => library.addDetail()],
  ['opened another product', () => library.toggle('2')],
  ['closed the product', () => library.toggle('1')],
  ['read the list anew', () => library.ask({ sortKey: 'name' })],
])('stores a reading where its scan began when the user has meanwhile %s', async (_, wander) => {
  library.toggle('1');
  const target = startScan();
  await wander();
  await endScan(target);
  // Just the first colour shown is compared, since the added blank place stays beside it in the
  // first case.
  expect([await storedColorsOf('1'), colorsOf('1')?.[0]]).toEqual([['#7c7c7c'], '#7c7c7c']);
  expect(await storedColorsOf('2')).toEqual(['#123456', '#654321']);
});

// The first place of an empty product is remembered by its id, so reopening brings back the same
// key. The save then finds that place chosen and moves the selection to the stored colour, and the
// second scan replaces that one instead of adding another.
it('has a place for the next scan when the product was closed and opened during one', async () => {
  library.toggle('1');
  const target = startScan();
  library.toggle('1');
  library.toggle('1');
  await endScan(target);
  expect(colorsOf('1')).toEqual(['#7c7c7c']);
  await endScan(startScan());
  expect(await storedColorsOf('1')).toEqual(['#7c7c7c']);
});

it('opens a product with what a colleague has measured since the list was read', async () => {
  await LibraryDataStore.saveProducts(groupId, [
    { ...toDocument(1), composition_details: [{ hex: '#abcdef' }] },
  ]);
  library.toggle('1');
  // The product opens at once with a blank place, and the stored colour arrives later through
  // refresh, hence the waiting.
  await waitFor(() => expect([colorsOf('1'), library.target?.detail.hex]).toEqual([['#abcdef'], '#abcdef']));
});

it('shows what a colleague has changed meanwhile beside the new measurement', async () => {
  library.toggle('1');
  library.addDetail();
  await LibraryDataStore.saveProducts(groupId, [
    { ...toDocument(1), composition_details: [{ hex: '#abcdef' }] },
  ]);
  await endScan(startScan());
  // The second place was scanned, so the first stays blank beside both stored colours. Sorting
  // leaves their order out of the check.
  expect(colorsOf('1')?.toSorted()).toEqual(['#7c7c7c', '#abcdef', 'blank']);
});

it('shows no colour that could not be stored', async () => {
  library.toggle('1');
  // Fails a single call; save throws before it touches the view, so the blank place stays.
  jest.spyOn(LibraryDataStore, 'saveChange').mockRejectedValueOnce(new Error('full'));
  await expect(endScan(startScan())).rejects.toThrow('full');
  expect(colorsOf('1')).toEqual(['blank']);
});

it('goes on to the next colour or product, unless the user has left', () => {
  library.toggle('2');
  const first = startScan();
  // The first call moves from colour one to colour two. The repeated one does nothing, because the
  // colour of its target is no longer chosen.
  library.advance(first, false);
  expect(library.target?.detail.hex).toBe('#654321');
  library.advance(first, false);
  expect(library.target?.detail.hex).toBe('#654321');
  // Going on to the next product asks only that product 2 is still open, whichever colour is
  // chosen. Once 3 is open, the same call has no effect.
  library.advance(first, true);
  expect(library.target?.product.dbid).toBe('3');
  library.advance(first, true);
  expect(library.target?.product.dbid).toBe('3');
});
