/*
 * Tests product search, filters, counts and the content store over HTTP. The first tests search a
 * package of four products, `T-1` to `T-4`, with the headers made in `beforeAll`. The last two
 * call `makePackage`, which fills a package of its own and replaces the shared `headers`, so tests
 * that need the first package must stand before them.
 */
import { get, post, signedIn } from '../testing/client';
import { send } from '../testing/send';
import { startTestServices, type TestServices } from '../testing/startTestServices';

const greyTest = 9001;

let services: TestServices;
let headers: Record<string, string>;
const ask = (path: string, body: unknown) => post(`${services.url}/ss/v2/${path}`, headers, body);

beforeAll(async () => {
  services = await startTestServices();
  // The account is given the package here, and the hook may take up to 120 seconds.
  headers = await signedIn(services.url, 'owner@example.com', { packageId: greyTest });
}, 120_000);
afterAll(() => services.close());

interface Filters {
  filter_key: string;
  filter_values: { filter_value: string }[];
}
interface Product {
  product_attributes: { k: string; v: string }[];
  dE?: number;
  colors: { mcs: { device_batch: string }[] }[];
}

const codeOf = ({ product_attributes }: Product) => product_attributes.find(({ k }) => k === 'code')?.v;
/**
 * Asks for names in descending order unless `more` brings its own fields, which win because they
 * are spread last.
 */
const search = async (more: object) => {
  const body = { search: { limit: 20, skip: 0, sort: [{ name: 'DESC' }], ...more } };
  return (await ask('search2', body)).json.products as Product[];
};

const lab = { L: 52.9495, a: 0, b: 0, illuminant: 'D50', observer: 'TWO_DEGREE' };
const reading = {
  adjusted_lab: lab,
  unifiedBatchLabs: [{ device_lab: lab, device_batch: 'bx1-2', device_model: '11.1', priority: 0 }],
  device_model: '11.1',
  target_illuminant: 'D50',
  target_observer: 'TWO_DEGREE',
};

it('ranks by color difference, whatever order is asked for', async () => {
  const products = await search(reading);
  expect(products.map(codeOf)).toEqual(['T-2', 'T-1', 'T-3', 'T-4']);
  [0, 1.0938, 2.0409, 19.1391].forEach((difference, place) => {
    // A product without `dE` becomes NaN, which is never less than the limit, so a missing
    // difference fails instead of passing as 0.
    expect(Math.abs((products[place].dE ?? Number.NaN) - difference)).toBeLessThan(0.002);
  });
  expect(products[0]).toMatchObject({
    matched_batch: 'bx1-2',
    matched_model: '11.1',
    matched_color_index: 0,
    matching_chain_entry: { priority: 1, input_batch: 'bx1-2', input_model: null, lookup_key: '11.1' },
    input_lab: { device_batch: 'bx1-2', device_lab: { d50L: 52.9495 } },
    colors: [{ mcs: expect.arrayContaining([expect.objectContaining({ device_batch: 'bx1-2' })]) }],
  });
});

// The four names in descending order are T-3, T-2, T-1, T-4, so skipping one and taking two leaves
// T-2 and T-1. Skipping four leaves nothing. Filter names and values match whatever their case, as
// `Brand` and `alpha` show.
it.each([
  ['in the asked order', {}, ['T-3', 'T-2', 'T-1', 'T-4']],
  ['a page', { skip: 1, limit: 2 }, ['T-2', 'T-1']],
  ['behind the end', { skip: 4, ...reading }, []],
  ['by text', { text_term: 'fifty' }, ['T-4']],
  ['by filters', { filter: { attributes: { Brand: ['alpha', 'Beta'], finish: ['Matte'] } } }, ['T-3', 'T-1']],
  ['by a color without an instrument', { adjusted_lab: { ...lab, L: 76 }, limit: 1 }, ['T-4']],
  ['inspirations apart from products', { filter: { attributes: { category: ['Inspirations'] } } }, []],
])('finds products %s', async (_, request, expected) => {
  expect((await search(request)).map(codeOf)).toEqual(expected);
});

it('tells which filters still lead to something', async () => {
  // Gamma has nothing in Matte, so it drops out of the available filters but stays among all and
  // current ones.
  const filter = { attributes: { brand: ['Alpha', 'Beta', 'Gamma'], finish: ['Matte'] } };
  const { json } = await ask('filters2', { filter });
  const brands = (groups: Filters[]) =>
    groups
      .find(({ filter_key }) => filter_key === 'brand')
      ?.filter_values.map(({ filter_value }) => filter_value);
  expect(brands(json.available_filters)).toEqual(['Alpha', 'Beta']);
  expect(brands(json.all_filters)).toEqual(['Alpha', 'Beta', 'Gamma']);
  expect(brands(json.current_filters)).toEqual(['Alpha', 'Beta', 'Gamma']);
});

it('answers only for packages that the account holds', async () => {
  const single = await signedIn(services.url, 'single@example.com');
  // Joins the session of one account with the subscription of another, which must give 403 rather
  // than a count.
  const foreign = { ...single, 'Cas-Sub-Id': headers['Cas-Sub-Id'] };
  expect((await post(`${services.url}/ss/v2/count`, foreign)).status).toBe(403);
  // The header may hold the subscription's id or the package's own; both lead to the same four
  // products.
  for (const id of [headers['Cas-Sub-Id'], String(greyTest)]) {
    const answer = await post(`${services.url}/ss/v2/count`, { ...headers, 'Cas-Sub-Id': id });
    expect(answer.json).toEqual({ count: 4 });
  }
});

describe('the content store', () => {
  const archive = '/quillet-product-db-zips/v1/qp-dbs-9001.zip';

  it.each(['/store', '/mirror', '/staging/store'])('tells the size of an archive at %s', async (base) => {
    // One byte is enough to learn the size: the part after the slash in `content-range` must equal
    // the full length that HEAD reports.
    const answer = await get(services.url + base + archive, { Range: 'bytes=0-0' });
    const whole = await send('HEAD', services.url + base + archive);
    expect([answer.status, answer.bytes.length]).toEqual([206, 1]);
    expect(answer.headers).toMatchObject({
      'content-range': `bytes 0-0/${whole.headers['content-length']}`,
      'last-modified': whole.headers['last-modified'],
      'access-control-expose-headers': expect.stringContaining('Content-Range'),
    });
  });

  it('lists printing profiles with their true size', async () => {
    const base = `${services.url}/store/icc-profiles/v1`;
    const { profiles } = (await get(`${base}/manifest.json`)).json;
    expect(profiles[0].id).toBe('GRACoL2013_CRPC6.icc');
    expect((await get(`${base}/profiles/${profiles[0].file}`)).bytes.length).toBe(profiles[0].bytes);
  });

  // The slashes in the second path stay encoded, so the client does not resolve the `..` itself
  // and the server has to answer for it.
  it.each(['/quillet-product-db-zips/v1/qp-dbs-1.zip', '/icc-profiles/v1/profiles/..%2F..%2Fpackages.ts'])(
    'has no %s',
    async (path) => {
      expect((await get(`${services.url}/store${path}`)).json).toEqual({ message: 'qi-not-found', data: {} });
    },
  );
});

/** Searches from here on go to this package. */
async function makePackage(content: object) {
  await post(`${services.url}/_test/packages/9100`, headers, { package_name: 'Made', ...content });
  const account = { password: 'development-1', packages: [9100] };
  await post(`${services.url}/_test/accounts/maker@example.com`, headers, account);
  // The account is signed in only after package and account are stored, so its headers lead to the
  // new package.
  headers = await signedIn(services.url, 'maker@example.com');
}

it('makes packages with products at chosen differences from a color', async () => {
  const near = { L: 40, a: 10, b: -20 };
  const differences = [0.42, 1.23, 2.4, 4.2];
  // Asks for 45 products, four of them at the listed differences. The others must lie further away
  // than 4.2, or they would mix into the first four places.
  await makePackage({ near, differences, total: 45 });
  const products = await search({ adjusted_lab: { ...lab, ...near }, limit: 50 });
  expect(products).toHaveLength(45);
  const found = products.slice(0, 5).map(({ dE = 0 }) => Number(dE.toFixed(4)));
  expect(found.slice(0, 4)).toEqual(differences);
  expect(found[4]).toBeGreaterThan(4.2);
});

it('makes packages with colors that only certain instruments have measured', async () => {
  const product = { name: 'Single', code: 'S-1', lab: { L: 60, a: 30, b: 40 }, batches: ['95'] };
  // Writes to the same package id as the test before. The search must then find this product
  // first, with the one batch it was given.
  await makePackage({ products: [product] });
  const [{ colors }] = await search({});
  expect(colors[0].mcs.map(({ device_batch }) => device_batch)).toEqual(['95']);
});
