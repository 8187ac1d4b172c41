/*
 * Calls the native colour library directly through the bench, without going through the app's
 * pages. A library is started with a package id, downloaded as a zip from the test's store and
 * then searched, in that order, since a search before the download is refused. Progress is read
 * from the events in the bench's log.
 */
import { type AppPage, expect, type Services, test } from './fixture';

interface Row {
  delta_e?: number;
  product: { uuid: string; colors: { lab: object }[] };
}

/** Calls the colour library, as the app does. */
async function call<Answer>(app: AppPage, name: string, ...args: unknown[]): Promise<Answer> {
  const result = await app.bench('call', 'QuilletColor', name, ...args);
  // The bench returns failures as data. Throwing them here lets the tests expect a rejected
  // promise.
  if ('error' in result) throw new Error(result.error.message);
  return result.answer as Answer;
}

const storeOf = ({ url }: Services) => `${url}/store`;

const start = (app: AppPage, services: Services, package_id: number) =>
  call(app, 'start', {
    device_api_key: 'key',
    session_token: 'token',
    package_id,
    urls: { product_download: [storeOf(services)] },
  });

const download = (app: AppPage, services: Services, package_id: number) =>
  call(app, 'download', {
    urls: [`${storeOf(services)}/quillet-product-db-zips/v1/qp-dbs-${package_id}.zip`],
    package_id,
  });

/**
 * The term is spread last, so a caller can override skip and limit as well as say what to look
 * for.
 */
const search = (app: AppPage, term: object) => call<Row[]>(app, 'search', { skip: 0, limit: 3, ...term });

async function progressOf(app: AppPage): Promise<number[]> {
  const log = await app.bench('log');
  // flatMap drops the empty arrays, which leaves just the progress numbers in the order they were
  // logged.
  return log.flatMap(({ name, data }) =>
    name === 'productDownloadDidUpdate' ? (data as { progress: number }).progress : [],
  );
}

test('a downloaded library answers without a network', async ({ app, services, page }) => {
  await app.open({ edition: 'pelmont' });
  await start(app, services, 2671);
  await expect(search(app, { text_term: 'PO 1234' })).rejects.toThrow('not on this phone');
  await download(app, services, 2671);
  expect((await progressOf(app))[0]).toBeGreaterThan(0);
  await expect.poll(async () => (await progressOf(app)).at(-1)).toBe(100);

  // The reload and the missing network make sure that the answers come from what was stored on the
  // phone.
  await page.reload();
  await app.bench('phone', { network: 'none' });
  await start(app, services, 2671);
  const [{ product }, ...others] = await search(app, { text_term: 'PO 1234' });
  expect(others).toEqual([]);
  // Searching with the product's own colour must return that product first at a distance of 0, and
  // the next one farther away, which shows that results are sorted by difference.
  const [nearest, next] = await search(app, { color_term: { adjusted_lab: product.colors[0].lab } });
  expect(nearest.product.uuid).toBe(product.uuid);
  expect(nearest.delta_e).toBeCloseTo(0);
  expect(next.delta_e).toBeGreaterThan(0);

  const set = await call<{ availableFilters: { k: string; v: string }[] }>(app, 'fetchProductsFilterSet');
  const narrowed = await call<typeof set>(app, 'selectFilter', { k: 'brand', v: 'Pelmont-Oster' }, set);
  const collections = narrowed.availableFilters.filter(({ k }) => k === 'collection').map(({ v }) => v);
  expect(collections).toEqual(['Designer Color', 'Vandrel']);
});

test('a cancelled download leaves nothing behind, and the earlier library stays', async ({
  app,
  services,
}) => {
  await app.open();
  await start(app, services, 9005);
  await download(app, services, 9005);
  // Progress of the first download would otherwise satisfy the poll below before the second has
  // begun.
  await app.bench('clearLog');

  // The expectation is attached before the cancellation, so the rejection has a handler when it
  // comes; it is awaited only after cancelDownload.
  const cancelled = expect(download(app, services, 9005)).rejects.toThrow();
  // Polling every 5 ms catches the download while it is still running. With longer pauses it could
  // finish before there is anything to cancel.
  await expect.poll(() => progressOf(app), { intervals: [5] }).not.toEqual([]);
  await call(app, 'cancelDownload');
  await cancelled;
  expect(await app.bench('files', '/documents/libraries')).toHaveLength(2);
  expect(await search(app, { text_term: 'grey' })).toHaveLength(3);
});
