/*
 * Checks the pages behind shared links against running test services. Cases that need content of
 * their own go through `pageOf`, which signs an owner in, posts a folder with one item and then
 * fetches its page without any headers, as a visitor would. The services start once for all cases
 * and get an app address, so that the root path redirects just as `/share` does.
 */
import { curveForHex } from '@/color-science/curveForColor';
import { developmentSettings as settings } from '../settings';
import { get, post, signedIn } from '../testing/client';
import { startTestServices, type TestServices } from '../testing/startTestServices';

const appUrl = 'http://localhost:8081';
let services: TestServices;

beforeAll(async () => {
  services = await startTestServices({ environment: { SERVICES_APP_URL: appUrl } });
});
afterAll(() => services.close());

// In the first link `next` is no key that gets passed on, so it vanishes, and the space in `i`
// comes back as a plus because the query is written anew. The second shows that a plus inside an
// address stays `%2B` and doesn't turn into a space.
it.each([
  ['/share?a=1&t=jobs&i=x%20y&next=https%3A%2F%2Felsewhere.example', '/?a=1&t=jobs&i=x+y'],
  ['/?t=jobs&i=1&e=a%2Bb%40example.com', '/?t=jobs&i=1&e=a%2Bb%40example.com'],
])('opens the app for %s', async (link, expected) => {
  const { status, headers } = await get(services.url + link);
  expect([status, headers.location]).toEqual([302, appUrl + expected]);
});

it.each(['/shared/abc', '/dudurur/share/abc'])('shows the folder behind %s', async (path) => {
  const page = (await get(services.url + path)).bytes.toString();
  expect(page).toContain('House in Lake Street');
  // The dot matches no line break, so a color and the name of its item have to stand on one line
  // of the page.
  expect(page).toMatch(/#[0-9a-f]{6}.*Front Door/);
});

async function pageOf(item: object, openInAppLink?: string): Promise<string> {
  const owner = {
    ...(await signedIn(services.url, 'owner@example.com')),
    'CI-API-KEY': settings.paletteShareToken,
  };
  const palette = { name: 'Shared', openInAppLink, paletteItems: [item] };
  const { json } = await post(`${services.url}/appdata/v1/sharedPalettes/_create`, owner, { palette });
  return (await get(`${services.url}/shared/${json.share_id}`)).bytes.toString();
}

it('takes colors and addresses of the app from a shared folder, and nothing else', async () => {
  const link = `https://${settings.appLinkDomains.kelvor}/share?i=1`;
  const page = await pageOf({ name: 'Wall', hex: '#A1b2c3' }, link);
  expect(page).toContain('background:#A1b2c3"');
  expect(page).toContain(`href="${link}"`);

  // The color would bring along further style rules, and the address begins with the app's domain
  // but goes on after it. Only the slash that `inAppLink` expects behind the domain tells the two
  // apart.
  const strange = await pageOf(
    { name: 'Wall', hex: 'red;position:fixed;inset:0' },
    `https://${settings.appLinkDomains.kelvor}.evil.example/`,
  );
  expect(strange).toContain('Wall');
  expect(strange).not.toMatch(/position|evil/);
});

it('shows a scan in the color that it has in the app', async () => {
  const curve = curveForHex('#1a73e8');
  const page = await pageOf({ spectrumReading: curve.toJSON() });
  expect(page).toContain(`background:${curve.toLab('D65', 'TEN_DEGREE').hex()}"`);
});

it('names a paint like the app does, and keeps its markup a text', async () => {
  const attrs = [{ Name: 'Sea <b>Green' }, { Code: 'S-12' }, { Vendor: 'Acme' }, { Collection: 'Outside' }];
  const page = await pageOf({ product: { attrs }, notes: 'For the fence' });
  // Cutting at each tag leaves the bare texts. Had the name's own `<b>` come through as markup, it
  // would be cut in two here and the expected text would be missing.
  const texts = page.slice(page.indexOf('<div>')).split(/<[^>]+>/);
  expect(texts).toEqual(
    expect.arrayContaining(['Sea &lt;b&gt;Green', 'S-12', 'Acme • Outside', 'For the fence']),
  );
});

it('shows photos from these services, whatever they were called before, and none from elsewhere', async () => {
  // Resolves the source against the page's address, as a browser does, and gives undefined if the
  // page has no picture.
  const pictureAt = async (url: string) => {
    const [, source] = /<img src="([^"]+)"/.exec(await pageOf({ image: { url } })) ?? [];
    return source && new URL(source, `${services.url}/shared/`).href;
  };
  const photo = await pictureAt(`${settings.publicURL}/files/theme/splash.png`);
  expect((await get(photo ?? '')).headers['content-type']).toBe('image/png');
  expect(await pictureAt('https://elsewhere.example/a.jpg')).toBeUndefined();
  expect(await pictureAt('https://elsewhere.example/files/a.jpg')).toContain(services.url);
});
