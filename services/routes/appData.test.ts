/*
 * Tests the app data routes over HTTP: storing and searching records, uploading and resizing
 * pictures, and sharing palettes. One set of services and one signed-in owner are made at the
 * start and used by all tests, so what one test stores is still there for the next. The order of
 * tests and the choice of ids and file names therefore matter. Requests go through ask and upload,
 * which act as the owner unless a test passes other headers.
 */
import settings from '../settings.development.json';
import { get, post, signedIn } from '../testing/client';
import { send } from '../testing/send';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;
let owner: Record<string, string>;
const at = (path: string) => services.url + path;
/**
 * The default for headers is read at each call, so it finds the owner that beforeAll has set by
 * then.
 */
const ask = (path: string, body: unknown, headers = owner) => post(at(`/appdata/v1/${path}`), headers, body);

beforeAll(async () => {
  services = await startTestServices();
  owner = await signedIn(services.url, 'owner@example.com');
});
afterAll(() => services.close());

/**
 * The date lies so far back that every record stored here is later; the newest come first.
 */
const newest = { query: { updatedAt: { $gt: '1995-12-17T03:24:00.000Z' } }, sort: 'updatedAt:-1' };

// Has to run before other tests store palettes, since it expects none at first and exactly two at
// the end.
it('refuses a request with one bad record as a whole', async () => {
  // The bad record stands between two good ones, so the test would also notice if the service kept
  // what came before it.
  const folders = [{ _id: 'a', name: 'A' }, { name: 'no id' }, { _id: 'b', name: 'B' }];
  expect((await ask('palettes', { palettes: folders })).status).toBe(400);
  expect((await ask('palettes/_all', newest)).json).toEqual({ palettes: [], count: 0 });

  await ask('palettes', { palettes: folders.filter(({ _id }) => _id) });
  const { json } = await ask('palettes/_all', newest);
  expect(json.count).toBe(2);
  // Records of one request share one time.
  expect(json.palettes[0].updatedAt).toBe(json.palettes[1].updatedAt);
});

it('gives requests at the same time different times', async () => {
  // Even numbers go to spectrums and odd ones to scans, ten each. Both kinds take their records
  // under the name scans.
  const uploads = Array.from({ length: 20 }, (_, index) =>
    ask(index % 2 ? 'scans' : 'spectrums', { scans: [{ _id: `s${index}` }] }),
  );
  await Promise.all(uploads);
  const searches = [await ask('scans/_all', newest), await ask('spectrums/_all', newest)];
  const times = searches.flatMap(({ json }) =>
    json.scans.map(({ updatedAt }: { updatedAt: string }) => updatedAt),
  );
  // A set drops duplicates, so two uploads with the same time, even across the two kinds, would
  // leave fewer than 20.
  expect(new Set(times).size).toBe(20);
});

it('replaces a record that comes again, and keeps when it came first', async () => {
  await ask('palettes', { palettes: [{ _id: 'again', name: 'Old', notes: 'x' }] });
  // Leaves out notes and brings a createdAt of its own. The expected record has no notes, so the
  // new one replaces the old instead of being merged.
  await ask('palettes', { palettes: [{ _id: 'again', name: 'New', createdAt: 'never', isDeleted: true }] });
  const { json } = await ask('palettes/_all', { query: { uuid: 'again' } });
  expect(json.palettes).toEqual([
    {
      _id: 'again',
      uuid: 'again',
      name: 'New',
      isDeleted: true,
      createdAt: expect.any(String),
      updatedAt: expect.any(String),
    },
  ]);
  // Compares texts, which puts times in the same ISO form in order. It also shows that the "never"
  // from the upload wasn't taken, as a letter sorts after the digits of a time.
  expect(json.palettes[0].createdAt < json.palettes[0].updatedAt).toBe(true);
});

describe('a search', () => {
  beforeAll(async () => {
    // The items differ in what they lack: senseValues is set in 1, missing in 2 and null in 3,
    // while 4 has nothing but its id. Items 2 and 3 are marked as deleted, once with true and once
    // with 1, and searches still find them.
    const item = (id: string, more: object) => ({ _id: id, paletteID: 'folder', ...more });
    await ask('paletteItems', {
      paletteItems: [
        item('1', { senseValues: [1], locallyCreatedAt: '2026-01-03T00:00:00.000Z' }),
        item('2', { isDeleted: true, locallyCreatedAt: '2026-01-01T00:00:00.000Z' }),
        item('3', { senseValues: null, isDeleted: 1, locallyCreatedAt: '2026-01-02T00:00:00.000Z' }),
        { _id: '4' },
      ],
    });
  });

  // Each row has a title, a query and the ids expected in that order. In the last row 01:00 at
  // +01:00 is midnight UTC, exactly the time of item 2, so $gt leaves it out; item 3 lies exactly
  // on the upper bound and $lte lets it in; item 1 is a day too late.
  it.each([
    ['a plain value', { paletteID: 'folder' }, ['1', '2', '3']],
    ['a missing field as null', { sensevalues: null }, ['2', '3', '4']],
    ['fields in any letter case; null counts as missing', { sensevalues: { $ne: null } }, ['1']],
    ['$in', { _id: { $in: ['4', '1', '9'] } }, ['1', '4']],
    ['$nin, true for a missing field', { paletteID: { $nin: ['folder'] } }, ['4']],
    ['flags as numbers and as truth values', { isDeleted: { $nin: [true, 1] } }, ['1', '4']],
    ['$exists', { paletteID: { $exists: false } }, ['4']],
    [
      'times, all conditions together',
      { locallyCreatedAt: { $gt: '2026-01-01T01:00:00+01:00', $lte: '2026-01-02T00:00:00Z' } },
      ['3'],
    ],
  ])('understands %s', async (_, query, expected) => {
    const { json } = await ask('paletteItems/_search', { query });
    expect(json.items.map(({ uuid }: { uuid: string }) => uuid)).toEqual(expected);
  });

  it('counts all matches, whatever the page', async () => {
    const page = { query: { paletteID: 'folder' }, sort: ['locallyCreatedAt:-1'], skip: 1, limit: 1 };
    const { json } = await ask('paletteItems/_search', page);
    // Newest first the folder reads 1, 3, 2. Skipping one and taking one leaves item 3, while the
    // count stays at 3.
    expect([json.count, json.items.length, json.items[0].uuid]).toEqual([3, 1, '3']);
  });

  // One field, one operator and one sort order that a search doesn't accept; each must be refused
  // instead of ignored.
  it.each([
    { query: { record_json: 'x' } },
    { query: { updatedAt: { $where: '1' } } },
    { sort: 'updatedAt:1; DROP TABLE documents' },
  ])('refuses %j', async (body) => {
    expect((await ask('paletteItems/_search', body)).status).toBe(400);
  });

  it('finds nothing of other accounts', async () => {
    const member = await signedIn(services.url, 'member@example.com');
    // An empty query sets no condition, so only the account can keep the owner's items out of the
    // answer.
    expect((await ask('paletteItems/_search', {}, member)).json).toEqual({ items: [], count: 0 });
  });
});

describe('an upload', () => {
  const picture = Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAQAAAACCAIAAADwyuo0AAAACXBIWXMAAAPoAAAD6AG1e1JrAAAAEElEQVQImWM4EOAARwzIHACMmgqB0r8QSQAAAABJRU5ErkJggg==',
    'base64',
  );

  // Builds the multipart body by hand, with the file ahead of the fields, so the service meets the
  // content before the name and path. A test can replace the bucket, because its fields are spread
  // after bn. The part is declared as image/png whatever the content is.
  const upload = (fields: Record<string, string>, headers = owner, content = picture) => {
    const parts = Object.entries({ bn: settings.bucket, ...fields }).map(
      ([name, value]) => `--cut\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${value}\r\n`,
    );
    const file = `--cut\r\nContent-Disposition: form-data; name="uploadfile"; filename="x"\r\nContent-Type: image/png\r\n\r\n`;
    const body = Buffer.concat([Buffer.from(file), content, Buffer.from(`\r\n${parts.join('')}--cut--\r\n`)]);
    const type = { ...headers, 'Content-Type': 'multipart/form-data; boundary=cut' };
    return send('POST', at('/appdata/v1/images/_upload'), type, body);
  };

  /** Asks for a smaller copy of what lies at an address. */
  const resized = (imageURL: string) => {
    // The resize route wants the key without the server's address, packed with the edits as base64
    // JSON.
    const key = imageURL.replace(at('/files/'), '');
    const edits = { resize: { width: 2, height: 2, fit: 'inside' }, rotate: null };
    const request = Buffer.from(JSON.stringify({ bucket: settings.bucket, key, edits })).toString('base64');
    return get(at(`/resize/${request}`));
  };

  it('can be loaded from the address in the answer, also smaller', async () => {
    const { json } = await upload({ filename: 'grüne Wand 壁', ext: '.png', path: '/uploads/walls' });
    expect(json.imageURL).toBe(at(`/files/uploads/walls/${encodeURIComponent('grüne Wand 壁.png')}`));
    const whole = await get(json.imageURL);
    expect([whole.headers['content-type'], whole.bytes]).toEqual(['image/png', picture]);

    const small = await resized(json.imageURL);
    expect(small.headers['content-type']).toBe('image/png');
    // A PNG holds its width at byte 16 and its height at byte 20. Fitted inside 2 by 2 with its
    // proportions kept, a picture twice as wide as high becomes 2 by 1.
    expect([small.bytes.readUInt32BE(16), small.bytes.readUInt32BE(20)]).toEqual([2, 1]);
  });

  it('shows nothing of others through a drawing that includes their files', async () => {
    const files = [1, 2, 3].map((number) => `<image href="${number}" width="4" height="2"/>`).join('');
    // An SVG sent under the name and type of a PNG, so a refusal can't rest on either of them.
    // Both routes that resize have to turn it down.
    const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="4" height="2">${files}</svg>`;
    const { json } = await upload({ filename: 'drawing', ext: '.png' }, owner, Buffer.from(drawing));
    expect((await resized(json.imageURL)).status).toBe(400);
    const inHelp = json.imageURL.replace(at('/'), '');
    expect((await get(at(`/cdn-cgi/image/width=4/${inHelp}`))).status).toBe(400);
  });

  it('comes as a download when it, or its address, says so', async () => {
    const awsContentDisposition = 'attachment; filename="order.png"';
    const { json } = await upload({ filename: 'order', ext: '.png', awsContentDisposition });
    expect((await get(json.imageURL)).headers['content-disposition']).toBe(awsContentDisposition);
    // Only the attachment form is kept with the file; this inline value is dropped, and the file
    // comes without the header.
    const plain = await upload({ filename: 'plain', ext: '.png', awsContentDisposition: 'inline; x' });
    expect((await get(plain.json.imageURL)).headers['content-disposition']).toBeUndefined();
    const forced = `${plain.json.imageURL}?response-content-disposition=attachment`;
    expect((await get(forced)).headers['content-disposition']).toBe('attachment');
  });

  // Each row gives the fields and the expected status: 400 for a path or bucket that isn't
  // allowed, 409 for a name already taken, 413 for too many fields.
  it.each([
    ['a step up', { filename: 'a', ext: '.png', path: '/uploads/../..' }, 400],
    ['another bucket', { filename: 'a', ext: '.png', bn: 'other' }, 400],
    ['the name of a picture of the services', { filename: 'banner', ext: '.png', path: '/theme' }, 409],
    ['more fields than it has', Object.fromEntries(Array.from({ length: 20 }, (_, i) => [`f${i}`, ''])), 413],
  ])('is refused for %s', async (_, fields, status) => {
    expect((await upload(fields)).status).toBe(status);
  });

  it('never replaces the file of another account', async () => {
    await upload({ filename: 'mine', ext: '.png' });
    const member = await signedIn(services.url, 'member@example.com');
    expect((await upload({ filename: 'mine', ext: '.png' }, member)).status).toBe(409);
    // The same name again from the owner is accepted, so the 409 above is due to the account and
    // not to the name alone.
    expect((await upload({ filename: 'mine', ext: '.png' })).status).toBe(200);
  });
});

it('shares a folder with everybody who knows its id, under the name of who is signed in', async () => {
  const headers = { ...owner, 'CI-API-KEY': settings.paletteShareToken };
  const palette = { name: 'Walls <b>', paletteItems: [{ name: 'Door', webColor: { L: 50, a: 0, b: 0 } }] };
  // The body claims another owner, but the request is signed in as the test's own.
  const { json } = await ask('sharedPalettes/_create', { palette, owner: 'other@example.com' }, headers);
  expect(json.share_id.length).toBeGreaterThan(20);
  // Read without any headers: the id is all that is needed, which is why it has to be long.
  expect((await get(at(`/appdata/v1/sharedPalette/${json.share_id}`))).json).toEqual({ palette });
  const page = (await get(at(`/shared/${json.share_id}`))).bytes.toString();
  expect(page).toContain('Walls &lt;b&gt;');
  // L 50 without a or b is a neutral grey. Its luminance is (66 / 116) cubed, about 0.184, which
  // sRGB encodes as about 0.466; times 255 that is 119, or 77 in hex.
  expect(page).toContain('#777777');
  expect((await get(at('/appdata/v1/sharedPalette/unknown'))).status).toBe(404);
});
