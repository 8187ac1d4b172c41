/*
 * Tests the store finder, the signing service, the factory's answers and the support service
 * through their addresses, all against one set of running services. Some tests chain two calls,
 * such as finding a place and then the stores near it. The support tests share one list of kept
 * tickets, so their order matters.
 */
import { recompute } from '@/search/quilletColor/recompute';
import { appHeaders, get, post, signedIn } from '../testing/client';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;
const at = (path: string) => services.url + path;
const json = { 'Content-Type': 'application/json' };

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

describe('the store finder', () => {
  const findNear = async (latitude: number, longitude: number) =>
    (await get(at(`/stores/api/v1/storefinder?lat=${latitude}&lon=${longitude}`))).json;

  it('lists the ten nearest stores, the nearest first', async () => {
    const found = await findNear(39.72, -84.17);
    const distances = found.map(({ distance }: { distance: number }) => distance);
    expect(distances).toHaveLength(10);
    // toSorted returns a copy. Sorting in place would compare the list with itself and always
    // pass.
    expect(distances).toEqual(distances.toSorted((a: number, b: number) => a - b));
    expect(found[0].store.storeName).toBe('DAYTON-OAKWOOD');
  });

  it.each([
    ['a city in any letters', 'louisVILLE', 'LOUISVILLE'],
    ['a city with its state', 'Columbus, OH', 'COLUMBUS'],
    ['a zip code', '46220', 'INDIANAPOLIS-BROAD RIPPLE'],
  ])('finds %s', async (_, term, nearest) => {
    // Only the first place is used, and its coordinates go to the store finder, so a case passes
    // only if both steps work.
    const [place] = (await get(at(`/stores/api/v1/geocode?searchTerm=${encodeURIComponent(term)}`))).json;
    const [{ store }] = await findNear(place.latitude, place.longitude);
    // With a text, toMatch looks for a part, so "LOUISVILLE" also fits a longer store name.
    expect(store.storeName).toMatch(nearest);
  });

  it('finds nothing for another place, and no store across an ocean', async () => {
    expect((await get(at('/stores/api/v1/geocode?searchTerm=zzz'))).json).toEqual([]);
    expect(await findNear(52.52, 13.4)).toEqual([]);
  });
});

describe('the signing service', () => {
  const formulation = 'ColorName: [A], B, Curve: [28.02000,3.10000], GU60: [4.0], ID: [x1]';
  // An empty token stands for somebody without an account.
  const sign = (qr_string: string, token = '') =>
    post(at('/signing/qr-sign'), { ...json, 'x-session-token': token }, { qr_string });

  it('signs for people who are signed in or have no account', async () => {
    const { 'Session-Token': token } = await signedIn(services.url, 'owner@example.com');
    const answers = [await sign(formulation), await sign(formulation, token)].map((answer) => answer.json);
    // The 43 characters are 32 bytes in URL-safe base64 without padding: 256 bits at 6 per
    // character, rounded up.
    expect(answers[0].signature).toMatch(/^v1\.[\w-]{43}$/);
    // The signature depends on the text and not on who asks, so both answers must be equal.
    expect(answers[1]).toEqual(answers[0]);
  });

  it('refuses an ended session, and texts of another form', async () => {
    // An unknown token is refused although an empty one is accepted: whoever claims a session must
    // have a live one.
    expect((await sign(formulation, 'ended')).status).toBe(401);
    // Renaming one label is enough to make the text unfit for signing.
    expect((await sign(formulation.replace('GU60', 'Gloss'))).status).toBe(400);
  });
});

it('knows the tiles that simulated instruments were calibrated with', async () => {
  const ask = async (serial: string) =>
    (await post(at('/factory/dev/external/_qc_info'), json, { serials: [serial] })).json;
  expect(await ask('4711')).toEqual([]);
  const [{ serial, scans }] = await ask('sim-16.2');
  // Picks a tile by its code and computes its color from the raw reading as for a scan, so the
  // tiles must fit recompute as well as have the right form.
  const lightnessOf = (code: string) => {
    const raw_colors = scans.find((scan: { code: string }) => scan.code === code).normalized;
    return recompute({ serial, raw_colors }).adjusted_lab?.L;
  };
  expect(scans).toHaveLength(7);
  // Lightness runs from 0 for black to 100 for white, so the bounds tell the two tiles apart
  // without fixing exact values.
  expect(lightnessOf('T-WH')).toBeGreaterThan(95);
  expect(lightnessOf('T-BK')).toBeLessThan(25);
});

describe('the support service', () => {
  // This ticket is complete as it stands. Its description is two blanks, which must be accepted,
  // while an empty one is refused below.
  const ticket = {
    email: 'somebody@example.com',
    issueType: 'general_app',
    description: '  ',
    diagnosticInfo: { custom_fields: [{ code: 'user_features', value: ['1'] }] },
    timestamp: '2026-01-05T09:00:00.000Z',
    attachments: [],
  };
  const photo = (url: string) => ({ attachments: [{ url, name: 'a.jpg', type: 'image/jpeg' }] });
  // Changes are laid over the complete ticket. A field set to undefined drops out when the body
  // becomes JSON, which is how the address goes missing below.
  const send = async (changes: object) =>
    (await post(at('/support/Prod/support_request'), appHeaders(), { ...ticket, ...changes })).status;

  it('keeps requests with their attachments', async () => {
    const complete = { ...ticket, ...photo(at('/files/uploads/support/1/a.jpg')), internalNote: 'Score 3' };
    expect(await send(complete)).toBe(200);
    // The list must hold exactly this ticket, so any test that sends an accepted one earlier would
    // break this. The extra note must be kept too.
    expect((await get(at('/_test/tickets'))).json).toEqual([complete]);
  });

  it.each([
    ['no address', { email: undefined }],
    ['no description', { description: '' }],
    ['an unknown type', { issueType: 'complaint' }],
    ['an attachment from elsewhere', photo('https://elsewhere.example/files/a.jpg')],
  ])('refuses a request with %s', async (_, changes) => {
    expect(await send(changes)).toBe(400);
  });
});
