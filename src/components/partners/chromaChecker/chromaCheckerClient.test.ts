/*
 * Runs the client against local test services, so that requests and answers really pass through
 * the envelope code. One server serves all the tests, while each test loads the client anew
 * through start.
 */
import { startAccount } from '@/account/testing/startAccount';
import { get } from '../../../../services/testing/client';
import { startTestServices, type TestServices } from '../../../../services/testing/startTestServices';

let services: TestServices;
beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

/**
 * The modules are required inside the callback rather than imported above, so they load when
 * startAccount calls it.
 */
const start = () =>
  startAccount({ servicesUrl: services.url }, () => ({
    ...(require('@/color/ColorReading') as typeof import('@/color/ColorReading')),
    ...(require('./chromaCheckerClient') as typeof import('./chromaCheckerClient')),
  }));

/**
 * The < and & in the password would break the XML if it weren't escaped, so a login that succeeds
 * proves the escaping too.
 */
const operator = { accountname: 'demo', operatorname: 'operator', password: 'a<b&c' };

it('lets in only who knows the login, and opens the page to testers', async () => {
  const { cas, CurrentUser, chromaCheckerClient } = start();
  await cas.login({ email: 'tester@example.com', password: 'development-1' });
  expect(CurrentUser.hasChromaCheckerAccess).toBe(true);

  expect(await chromaCheckerClient.testConnection(operator)).toBe(true);
  expect(await chromaCheckerClient.testConnection({ ...operator, password: 'a' })).toBe(false);
  // A refused login makes testConnection answer false, but here it rejects: the error names the
  // element that the answer lacks.
  await expect(chromaCheckerClient.fetchProducts({ ...operator, password: 'a' })).rejects.toThrow(
    'GetProductsResponse',
  );
});

it('offers what the instruments can measure, in the order of its names', async () => {
  const products = await start().chromaCheckerClient.fetchProducts(operator);
  // The order ignores case, or "folded Leaflet" would still come last but "black" below would
  // follow "Magenta". The angle brackets check that titles are unescaped.
  expect(products.map(({ title }) => title)).toEqual([
    'Bottle Label <500 ml>',
    'Box',
    'Carrier Bag',
    'folded Leaflet',
  ]);
  expect(
    products[1].objects.map(({ title, tracks }) => [title, ...tracks.map((track) => track.title)]),
  ).toEqual([
    ['Base & Sides', 'black', 'Magenta'],
    ['Lid', 'Cyan'],
  ]);
});

it('sends the whole curve of a scan, and nothing without one', async () => {
  const { chromaCheckerClient, ColorReading } = start();
  // 31 values from 400 in steps of 10 end at 400 + 30 × 10 = 700, where the value is 0.2 + 30 /
  // 1000 = 0.23.
  const curve = Array.from({ length: 31 }, (_, index) => 0.2 + index / 1000);
  const reading = (json: object) => ColorReading.fromJSON({ serial: 'sim-11.1', ...json });
  const upload = (json: object) =>
    chromaCheckerClient.uploadScan(operator, { id: '1' }, { id: '11' }, { id: '7' }, reading(json));

  expect(await upload({ adjusted_lab: { L: 50, a: 0, b: 0 } })).toBe(false);
  expect(await upload({ curve, start: 400, step: 10 })).toBe(true);
  const { json: measurements } = await get(`${services.url}/_test/measurements`);
  // Arrays must match in length, so the single entry also proves that the reading without a curve
  // was never stored.
  expect(measurements).toMatchObject([
    { TrackID: '7', Name: 'Brantix 1 Scan (sim-11.1)', Spectral: { NM_400: '0.2', NM_700: '0.23' } },
  ]);
});
