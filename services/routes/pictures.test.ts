/*
 * Loads logos, help pictures and room previews from running services and decodes them with sharp,
 * so the checks concern real sizes and pixels and not only statuses. The help tests first load a
 * page and then follow the picture address in it, as an app would. Refused input is checked next
 * to what works.
 */
import sharp from 'sharp';
import { get } from '../testing/client';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;
const load = (path: string) => get(services.url + path);

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

it('has a logo of every brand but one', async () => {
  // The name is escaped in the address and reads "A&B Paints" once decoded.
  const { status, bytes } = await load('/logos/v1/A%26B%20Paints.png');
  expect([status, (await sharp(bytes).metadata()).format]).toEqual([200, 'png']);
  expect((await load('/logos/v1/Azurbeck.png')).bytes).not.toEqual(bytes);
  expect((await load('/logos/v1/Umbradell.png')).status).toBe(404);
});

describe('help pages', () => {
  const battery = '/content/devices/tolvane-plus/battery';

  it.each([
    ['in French', `${battery}?lang=fr`, '## Indicateurs LED\n'],
    ['in English for languages without a translation', `${battery}?lang=ja`, '## LED Indicators\n'],
    ['in English where only another page is translated', '/content/app-faq?lang=fr', '# App FAQ\n'],
  ])('come %s', async (_, path, heading) => {
    const { headers, bytes } = await load(path);
    expect(headers['content-type']).toBe('text/markdown; charset=utf-8');
    expect(bytes.toString()).toContain(heading);
    expect(bytes.toString()).not.toContain('\r');
  });

  it('have pictures that come smaller, but never larger', async () => {
    // Takes the address of the first picture in the Markdown. If there is none, the empty text
    // makes the URL constructor below throw, and the test fails.
    const address = /!\[.*]\((.*)\)/.exec((await load(battery)).bytes.toString())?.[1] ?? '';
    const widthOf = async (path: string) => (await sharp((await load(path)).bytes).metadata()).width;
    const { pathname } = new URL(address);
    const resized = (width: number) =>
      `/cdn-cgi/image/width=${width},quality=85,format=auto,fit=scale-down${pathname}`;
    const own = await widthOf(pathname);
    expect(await widthOf(resized(280))).toBe(280);
    // The wish for 4000 must give the picture's own width, since enlarging would only add bytes.
    expect(await widthOf(resized(4000))).toBe(own);
  });

  // These are a page name with an ending, an escaped way out of the folder, and an address of the
  // service that is no picture.
  it.each(['/content/app-faq.md', '/content/..%2F..%2Freadme', '/cdn-cgi/image/width=280/_test/log'])(
    'have no %s',
    async (path) => {
      expect((await load(path)).status).toBe(404);
    },
  );
});

describe('room previews', () => {
  const room = (changes: object = {}) => {
    const query = { format: 'png', width: '480', cat: 'rooms', id: '24', color: 'A1B2C3', ...changes };
    return load(`/rooms/?${new URLSearchParams(query)}`);
  };

  it('show lit walls in exactly the wanted color, and others darker', async () => {
    // Raw output has three bytes per pixel, row by row, so the pixel at 30, 40 starts at (40 * 480
    // + 30) * 3 = 57690.
    const { data, info } = await sharp((await room()).bytes)
      .raw()
      .toBuffer({ resolveWithObject: true });
    expect([info.width, info.height]).toEqual([480, 290]);
    const pixel = (x: number, y: number) => [...data.subarray((y * 480 + x) * 3, (y * 480 + x) * 3 + 3)];
    expect(pixel(30, 40)).toEqual([0xa1, 0xb2, 0xc3]);
    // The red part of the wanted color is 161, so it must be below 136.85 here.
    expect(pixel(440, 60)[0]).toBeLessThan(0xa1 * 0.85);
  });

  it('differ in all scenes', async () => {
    // Base64 turns each picture into a text, which the set compares by content. It would count
    // equal buffers as different.
    const pictures = await Promise.all(
      Array.from({ length: 25 }, async (_, id) => (await room({ id, width: 60 })).bytes.toString('base64')),
    );
    expect(new Set(pictures).size).toBe(25);
  });

  // Scenes run from 0 to 24, so 25 is the first that doesn't exist. The other cases are widths out
  // of range, a color with its hash sign and an unknown category.
  it.each([{ id: 25 }, { width: 2201 }, { width: 0 }, { color: '#A1B2C3' }, { cat: 'cars' }])(
    'refuse %j',
    async (changes) => {
      expect((await room(changes)).status).toBe(400);
    },
  );
});
