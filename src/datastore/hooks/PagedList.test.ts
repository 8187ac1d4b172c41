/*
 * Drives a PagedList against an array in memory, with fake timers. The source reads `rows`, notes
 * each page request in `asked` as skip+take, and hands its change callback to `change`. While
 * `held` is an array, page answers wait in it in the order of the requests, so a test can let them
 * overtake each other; counts are never held. After each step, settle lets promises and due timers
 * run.
 */
import type { ChangeSource } from '../events';
import { type ListSource, PagedList } from './PagedList';

interface Row {
  uuid: string;
}

let rows: Row[];
let change: (source?: ChangeSource) => void;
let asked: string[];
/** Answers wait here when a test wants to give them itself. */
let held: (() => void)[] | null;

const source: ListSource<Row> = {
  fetchCount: async () => rows.length,
  fetchItems: async ({ skip = 0, take = 0 }) => {
    asked.push(`${skip}+${take}`);
    // Cut before the wait, so a held answer shows the rows as they were when it was asked for.
    const page = rows.slice(skip, skip + take);
    if (held) await new Promise<void>((answer) => held?.push(answer));
    return page;
  },
  onChange: (callback) => {
    change = callback;
    return () => {
      change = () => {};
    };
  },
};

const rowsOf = (count: number) => Array.from({ length: count }, (_, index) => ({ uuid: `${index}` }));
const settle = () => jest.advanceTimersByTimeAsync(0);
const uuidsOf = (list: PagedList<Row>) => list.snapshot().items.map(({ uuid }) => uuid);

async function follow(count: number, list = new PagedList<Row>()) {
  rows = rowsOf(count);
  const end = list.follow({ source, owner: '', pageSize: 10 });
  await settle();
  return { list, end };
}

beforeEach(() => {
  jest.useFakeTimers();
  asked = [];
  held = null;
});
afterEach(() => jest.useRealTimers());

it('loads page by page until all is there', async () => {
  const { list } = await follow(12);
  expect(list.snapshot()).toMatchObject({ itemCount: 12, isLoadingItems: false });
  await list.loadMore();
  await list.loadMore();
  expect([uuidsOf(list).length, asked]).toEqual([12, ['0+10', '10+10']]);
});

it('has no count before the records are counted, also when a change comes between', async () => {
  held = [];
  rows = rowsOf(12);
  const list = new PagedList<Row>();
  list.follow({ source, owner: '', pageSize: 10 });
  change('local');
  await settle();
  const [reloaded, firstPage] = held;
  firstPage();
  await settle();
  // The reload took over the count when it began, so the first page brings its ten items alone.
  expect([uuidsOf(list).length, list.snapshot().itemCount]).toEqual([10, undefined]);
  reloaded();
  await settle();
  expect(list.snapshot().itemCount).toBe(12);
});

it('gets past records that cannot be read, and shows none twice', async () => {
  const { list } = await follow(25);
  const { fetchItems } = source;
  jest.spyOn(source, 'fetchItems').mockImplementation(async (page, owner) => {
    const found = await fetchItems(page, owner);
    return found.filter(({ uuid }) => Number(uuid) < 5 || Number(uuid) >= 22);
  });
  await list.refresh();
  await list.loadMore();
  await list.loadMore();
  // The refresh keeps 0 to 4. The next page starts at 5 and finds nothing readable, so the same
  // call goes on at 15 and gets 22 to 24. The last call starts at 8, meets those three again at
  // 18, and adds none.
  expect(uuidsOf(list)).toEqual(['0', '1', '2', '3', '4', '22', '23', '24']);
  jest.restoreAllMocks();
});

it('keeps the last shown record when another is added', async () => {
  const { list } = await follow(12);
  rows = [{ uuid: 'new' }, ...rows];
  change('local');
  await settle();
  // The count rose from 12 to 13, so ten loaded records plus one are read; ten alone would push
  // out '9'.
  expect(asked.at(-1)).toBe('0+11');
  expect([uuidsOf(list)[0], uuidsOf(list).at(-1)]).toEqual(['new', '9']);
});

it('starts with what the caller has, until something changes', async () => {
  const { list } = await follow(3, new PagedList([{ uuid: 'given' }]));
  expect(list.snapshot()).toMatchObject({ itemCount: 3, isLoadingItems: false });
  expect([uuidsOf(list), asked]).toEqual([['given'], []]);
  change('local');
  await settle();
  expect(uuidsOf(list)).toEqual(['0', '1', '2']);
});

it('shows a new record also when the next page comes between', async () => {
  const { list } = await follow(30);
  held = [];
  rows = [{ uuid: 'new' }, ...rows];
  void list.loadMore();
  change('local');
  await settle();
  const [nextPage, reloaded] = held;
  // The reload's first answer is void once the next page has made the list 19 long. It reads
  // again, now 19 plus one added, and that read must not wait.
  held = null;
  nextPage();
  await settle();
  reloaded();
  await settle();
  expect([uuidsOf(list)[0], uuidsOf(list).length, new Set(uuidsOf(list)).size]).toEqual(['new', 20, 20]);
});

it('neither brings back a deleted record nor skips one when the next page is asked for during a reload', async () => {
  const { list } = await follow(30);
  held = [];
  rows = rows.filter(({ uuid }) => uuid !== '3');
  change('local');
  await settle();
  const hasLoaded = list.loadMore();
  const [reloaded, nextPage] = held;
  held = null;
  // The reload replaces the items while the next page is out, so loadMore starts over. Joined to
  // the old items, that page would keep '3' and miss '10'.
  reloaded();
  await settle();
  nextPage();
  await hasLoaded;
  expect(uuidsOf(list)).toEqual(rows.slice(0, 20).map(({ uuid }) => uuid));
});

it('drops answers that a refresh has overtaken, and all after its end', async () => {
  held = [];
  const { list, end } = await follow(3);
  const [firstPage] = held;
  held = null;
  rows = rowsOf(1);
  await list.refresh();
  firstPage();
  await settle();
  expect(list.snapshot()).toMatchObject({ items: [{ uuid: '0' }], itemCount: 1, isRefreshingItems: false });

  held = [];
  void list.refresh();
  await settle();
  // Ending must clear the refreshing flag itself, as the overtaken refresh no longer may.
  end();
  rows = [];
  for (const answer of held) answer();
  await settle();
  expect(list.snapshot()).toMatchObject({ items: [{ uuid: '0' }], isRefreshingItems: false });
});

it('draws a download of 500 records once a second, and what the user does at once', async () => {
  const { list } = await follow(0);
  const drawn = jest.fn();
  list.subscribe(drawn);
  // The first date is only what later ones are compared with; it reloads nothing.
  list.followSync(new Date(0));
  for (let count = 1; count <= 500; count++) {
    rows = rowsOf(count);
    change('remote');
    list.followSync(new Date(count));
    await jest.advanceTimersByTimeAsync(10);
  }
  await jest.advanceTimersByTimeAsync(1000);
  // The 500 changes are spread over five seconds of fake time.
  expect(drawn.mock.calls.length).toBeLessThanOrEqual(7);
  expect(list.snapshot().itemCount).toBe(500);

  rows = [];
  change('local');
  await settle();
  expect(list.snapshot().itemCount).toBe(0);
});
