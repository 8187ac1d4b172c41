/*
 * Loads pages, a PDF and pictures from running services. Besides the status, it checks that
 * handed-over values are escaped and that the PDF's table of objects is right.
 */
import { get } from '../testing/client';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;
const load = (path: string) => get(`${services.url}/pages/${path}`);

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

it('shows what the app has handed over, as text', async () => {
  // The name arrives as "<b>" once decoded and must appear as text, not as a tag.
  const page = (await load('products-listing?L=52.1&name=%3Cb%3E')).bytes.toString();
  expect(page).toContain('<th>L<td>52.1');
  expect(page).toContain('<th>name<td>&lt;b&gt;');
});

it('has documents whose objects lie where their table says', async () => {
  const { headers, bytes } = await load('mirvo/guarantee.pdf');
  expect(headers['content-type']).toBe('application/pdf');
  // Latin-1 makes one character of each byte, so the byte offsets in the PDF work as positions in
  // this string.
  const file = bytes.toString('latin1');
  const table = file.slice(Number(/startxref\n(\d+)/.exec(file)?.[1]));
  const places = [...table.matchAll(/^(\d{10}) 00000 n/gm)].map(([, place]) => Number(place));
  expect(places).toHaveLength(6);
  // Only entries marked "n" were matched, which leaves out the free entry 0. The first place
  // therefore belongs to object 1.
  places.forEach((place, index) => {
    expect(file.slice(place)).toMatch(new RegExp(`^${index + 1} 0 obj`));
  });
});

it.each([
  ['room.jpg?w=1200', 200],
  ['tv-qr-match.png', 200],
  ['video-stills/intro/hqdefault.jpg', 200],
  ['toString', 404],
])('answers %s with %i', async (path, status) => {
  expect((await load(path)).status).toBe(status);
});
