/*
 * Sends oversized, deeply nested or oddly typed input to running services and checks which status
 * or text comes back. One set of services and one signed-in owner serve all tests, so uploads and
 * records of earlier tests are still there in later ones. Most limits are tested from both sides,
 * with one value that passes and one that is refused.
 */
import sharp from 'sharp';
import { makeProduct, makeReading } from '../../tools/bench/account/sampleColors';
import settings from '../settings.development.json';
import { appHeaders, get, post, signedIn } from '../testing/client';
import { send } from '../testing/send';
import { startTestServices, type TestServices } from '../testing/startTestServices';

const greyTest = 9001;

let services: TestServices;
let owner: Record<string, string>;
const at = (path: string) => services.url + path;

beforeAll(async () => {
  services = await startTestServices();
  owner = await signedIn(services.url, 'owner@example.com', { packageId: greyTest });
});
afterAll(() => services.close());

it.each([
  'appdata/v1/scans',
  'appdata/v1/qc-db/jobs',
  'appdata/v1/sharedPalettes/_create',
  'ss/v2/search2',
  'qp/products/1/_update',
  'corvane/api/v1/colors',
])('%s asks who sends something before it reads that', async (path) => {
  // The body isn't valid JSON, so a status other than 400 shows that the refusal came before
  // parsing.
  const statusFor = async (headers: Record<string, string>) =>
    (await send('POST', at(`/${path}`), headers, 'no JSON')).status;
  // Nobody, the app without a session, and the signed-in owner, in this order. Only the owner gets
  // as far as the broken body.
  const statuses = [await statusFor({}), await statusFor(appHeaders()), await statusFor(owner)];
  expect(statuses).toEqual([403, 401, 400]);
});

/**
 * Wraps 0 in the given number of lists: nested(2) is [[0]].
 */
const nested = (levels: number): unknown => (levels === 0 ? 0 : [nested(levels - 1)]);

it('takes no record that is nested without end', async () => {
  const status = async (levels: number) =>
    (await post(at('/appdata/v1/scans'), owner, { scans: [{ _id: 'a', levels: nested(levels) }] })).status;
  expect([await status(20), await status(2000)]).toEqual([200, 400]);
});

// Each text is short to write but expensive to parse, since it consists of millions of tiny parts.
// The lists alone take 15 million characters, the keys 30 million. They must be refused by size,
// with 413, and not by their form, with 400.
it.each([
  ['lists', 'application/json', `[${'[],'.repeat(5_000_000)}0]`],
  ['numbers', 'application/json', `[${'1,'.repeat(5_000_000)}0]`],
  ['keys', 'application/json', `{${'"a":1,'.repeat(5_000_000)}"a":1}`],
  ['fields', 'application/x-www-form-urlencoded', 'a=1&'.repeat(5_000_000)],
])('reads no text that is made of %s alone', async (_, type, text) => {
  const headers = { ...owner, 'Content-Type': type };
  expect((await send('POST', at('/appdata/v1/scans'), headers, text)).status).toBe(413);
});

it('takes a shared folder of 1000 matched scans', async () => {
  const reading = makeReading(1, 'sim-17.0');
  const scan = { ...reading, extra_data: { top_match: { product: makeProduct(1) } } };
  // The page of the older service reads the scan in another place.
  const item = { spectrumReading: scan, extra_data: { scanData: scan } };
  const headers = { ...owner, 'CI-API-KEY': settings.paletteShareToken };
  // The list repeats one object, but JSON writes it out each time. With two copies of the scan per
  // item, the body carries 2000 scans.
  const folder = { palette: { name: 'Samples', paletteItems: Array(1000).fill(item) } };
  expect((await post(at('/dudurur/share'), headers, folder)).status).toBe(200);
});

it('compares an instrument’s Labs with a library, not any number of them', async () => {
  const device_lab = { L: 50, a: 0, b: 0, illuminant: 'D50', observer: 'TWO_DEGREE' };
  const status = async (count: number) => {
    // Two hundred must pass and two thousand must fail, so the limit may move between them without
    // breaking this test.
    const unifiedBatchLabs = Array(count).fill({ device_lab, device_batch: 'bx1-2' });
    return (await post(at('/ss/v2/search2'), owner, { search: { unifiedBatchLabs } })).status;
  };
  expect([await status(200), await status(2000)]).toEqual([200, 400]);
});

describe('the wall painter', () => {
  const tap = { tap_x: 0, tap_y: 0, region: '', target_color: '#4A90D9' };
  // Gives "painted" on success and otherwise the text of the answer, so one table can hold both
  // outcomes. The photo is a plain grey square, so only its side and the number of taps matter.
  const paint = async (side: number, taps: number) => {
    const photo = sharp({ create: { width: side, height: side, channels: 3, background: '#808080' } });
    const answer = await send(
      'POST',
      at('/walls/recolor'),
      { 'Content-Type': 'application/json' },
      JSON.stringify({
        selections: Array(taps).fill(tap),
        image_width: side,
        image_height: side,
        image_base64: (await photo.jpeg().toBuffer()).toString('base64'),
      }),
    );
    return answer.status === 200 ? 'painted' : answer.bytes.toString();
  };

  // The sides make photos of 2.25 and 6.25 million pixels. The case with too many taps uses a tiny
  // photo, so that size can't be the reason for its refusal.
  it.each([
    ['a photo as the app sends it', 1500, 1, 'painted'],
    ['a larger one', 2500, 1, 'This picture is too large.'],
    ['more taps than anybody waits for', 8, 101, 'You tapped too often. Undo some of it first.'],
  ])('answers %s', async (_, side, taps, expected) => {
    expect(await paint(side, taps)).toBe(expected);
  });
});

// Each case has the type that is sent and the disposition expected when the file is loaded again;
// undefined means that the header is missing and a browser may show the file.
it.each([
  ['image/jpg', undefined],
  ['image/svg+xml', 'attachment'],
  ['text/html', 'attachment'],
  // A quoted type comes without its quotes, and browsers take the last one of several.
  ['"image/png;,text/html"', 'attachment'],
  ['"text/csv; charset=utf-8"', undefined],
])('shows or downloads an uploaded %s', async (type, disposition) => {
  // The name comes from the type, so each case uploads under a name of its own.
  const filename = type.replace('/', ' ');
  // The form is written by hand, so the type reaches the server exactly as the case spells it,
  // quotes included. Form parts need CRLF line ends and an empty line before their content.
  const fields = Object.entries({ bn: settings.bucket, filename, ext: '.x' }).map(
    ([name, value]) => `--cut\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${value}\r\n`,
  );
  const file = `--cut\r\nContent-Disposition: form-data; name="f"; filename="x"\r\nContent-Type: ${type}\r\n\r\n<b>x</b>\r\n`;
  const headers = { ...owner, 'Content-Type': 'multipart/form-data; boundary=cut' };
  // The file goes first here, so this also covers forms whose fields arrive after it.
  const body = `${file}${fields.join('')}--cut--\r\n`;
  const { json } = await send('POST', at('/appdata/v1/images/_upload'), headers, body);
  expect((await get(json.imageURL)).headers['content-disposition']).toBe(disposition);
});
