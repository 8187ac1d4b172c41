import { get, post, signedIn } from '../testing/client';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;
let headers: Record<string, string>;

beforeAll(async () => {
  services = await startTestServices();
  headers = await signedIn(services.url, 'owner@example.com');
});
afterAll(() => services.close());

interface Result {
  product: { product_attributes: { k: string; v: string }[] };
  delta_e?: number;
}

const search = async (request: object): Promise<Result[]> =>
  (await post(`${services.url}/corvane/api/v1/colors`, headers, { skip: 0, limit: 50, ...request })).json;
const attributeOf = (key: string) => (result: Result) =>
  result.product.product_attributes.find(({ k }) => k === key)?.v;

it('shows the colors of a chosen book in their order', async () => {
  const { books } = (await get(`${services.url}/corvane/api/v1/books`, headers)).json;
  const { title, info } = books[4];
  const results = await search({ filter_descriptors: [{ k: info.en.group, v: title }] });
  expect(new Set(results.map(attributeOf('collection')))).toEqual(new Set([title]));
  const codes = results.map(attributeOf('code'));
  expect(codes).toEqual(codes.toSorted());
});

it.each(['de_2000', 'de_76'])('ranks by %s up to the largest difference asked for', async (delta_e) => {
  const adjusted_lab = { L: 50, a: 20, b: 10, illuminant: 'D50', observer: 'TWO_DEGREE' };
  const differencesUpTo = async (max_delta_e: number) => {
    const color_search_opts = { illuminant: 'D50', observer: 'TWO_DEGREE', delta_e, max_delta_e };
    const color_term = { adjusted_lab, batched_labs: [] };
    return (await search({ color_search_opts, color_term })).map((result) => result.delta_e ?? Number.NaN);
  };
  const all = await differencesUpTo(15);
  expect(all.length).toBeGreaterThan(2);
  expect(all).toEqual(all.toSorted((a, b) => a - b));
  expect(await differencesUpTo(all[1])).toEqual(all.slice(0, 2));
});
