/*
 * Sends photos to the wall routes and judges the answers by their pixels. `tap` and `room` build
 * the requests, `ask` posts them, and `pixelsOf` decodes a returned picture so that single points
 * can be compared with the original or with each other. The points are chosen for the seeded room
 * photo at a width of 1200; another photo or size would need other points.
 */
import sharp from 'sharp';
import { get, post } from '../testing/client';
import { send } from '../testing/send';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;
const ask = (path: string, body: unknown) =>
  post(`${services.url}/walls/${path}`, { 'Content-Type': 'application/json' }, body);

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

const tap = (tap_x: number, tap_y: number, target_color = '#4A90D9', region = '') => ({
  tap_x,
  tap_y,
  region,
  target_color,
});
/**
 * The width in the address has to agree with `roomSize`, because taps are given in that size and
 * the tests read result and original at the same coordinates.
 */
const room = () => ({ image_url: `${services.url}/pages/room.jpg?w=1200` });
const roomSize = { image_width: 1200, image_height: 800 };

/**
 * Gives a function that reads the channels of one point. Raw data holds the rows one after the
 * other: with a width of 1200 and three channels, point (2, 1) starts at (1 * 1200 + 2) * 3 =
 * 3606.
 */
async function pixelsOf(base64: string) {
  const { data, info } = await sharp(Buffer.from(base64, 'base64'))
    .raw()
    .toBuffer({ resolveWithObject: true });
  return (x: number, y: number) => {
    const start = (y * info.width + x) * info.channels;
    return [...data.subarray(start, start + info.channels)];
  };
}

it('paints the tapped wall and nothing else, and keeps its light and shade', async () => {
  const { json } = await ask('recolor', { selections: [tap(600, 400)], ...roomSize, ...room() });
  const [{ area_percentage: share }] = json.segments;
  expect([share > 28, share < 30]).toEqual([true, true]);

  const pixel = await pixelsOf(json.result_base64);
  const { bytes } = await get(room().image_url);
  const before = await pixelsOf(bytes.toString('base64'));
  // These points lie outside the tapped wall. They're compared exactly, so the picture may not
  // lose anything there when it is encoded again.
  for (const [x, y] of [
    [300, 500],
    [800, 400],
    [600, 50],
  ]) {
    expect(pixel(x, y)).toEqual(before(x, y));
  }
  // The target #4A90D9 has red 74, green 144 and blue 217, so both points must rise in that order.
  // The lit one still has to be brighter in every channel, which a flat coat of color wouldn't
  // give.
  const [lit, shaded] = [pixel(100, 200), pixel(650, 200)];
  for (const [red, green, blue] of [lit, shaded]) expect([red < green, green < blue]).toEqual([true, true]);
  lit.forEach((part, index) => {
    expect(part).toBeGreaterThan(shaded[index]);
  });
});

it('paints one surface after the other, also by its kind', async () => {
  // The first two taps hit the same spot, so the later green has to cover the red. The third tap's
  // point doesn't lie on the floor; its region decides instead.
  const selections = [tap(600, 400, '#ff0000'), tap(600, 400, '#00ff00'), tap(0, 0, '#0000ff', 'floor')];
  const { json } = await ask('recolor', { selections, ...roomSize, ...room() });
  const [red, green, blue] = (await pixelsOf(json.result_base64))(600, 400);
  expect([green > red, green > blue]).toEqual([true, true]);
  const mask = await pixelsOf(json.masks_base64);
  // A mask holds the number of the selection that painted a point last, counted from 1, and 0
  // where nothing was painted. So the wall has 2 and not 1.
  expect([mask(600, 50)[0], mask(600, 400)[0], mask(600, 780)[0]]).toEqual([0, 2, 3]);
});

it('takes taps for the picture as the app shows it, also when the file holds it lying down', async () => {
  const upright = await sharp({ create: { width: 80, height: 120, channels: 3, background: '#808080' } })
    .composite([
      { input: { create: { width: 80, height: 30, channels: 3, background: '#f0f0f0' } }, top: 0, left: 0 },
    ])
    .png()
    .toBuffer();
  // Turned a quarter to the right, as mark 6 says, it stands upright again.
  const file = await sharp(upright)
    .rotate(-90)
    .withMetadata({ orientation: 6 })
    .jpeg({ quality: 100 })
    .toBuffer();
  // The app's size is half of the upright picture's, so the tap at (20, 5) means (40, 10) there,
  // inside the light strip. That strip takes 30 of 120 rows, hence 25 percent. Read lying down,
  // the tap would miss this share.
  const { json } = await ask('recolor', {
    selections: [tap(20, 5)],
    image_width: 40,
    image_height: 60,
    image_base64: file.toString('base64'),
  });
  expect(json.segments).toEqual([{ area_percentage: 25 }]);
});

it('paints one picture after the other, also after one that fails', async () => {
  const photo = sharp({ create: { width: 300, height: 300, channels: 3, background: '#808080' } });
  const image_base64 = (await photo.png().toBuffer()).toString('base64');
  const statuses: number[] = [];
  // Statuses are added as answers arrive, so their order shows which request was finished first.
  const paint = async (taps: number, picture = image_base64) => {
    const selections = Array(taps).fill(tap(0, 0));
    const body = { selections, image_width: 300, image_height: 300, image_base64: picture };
    statuses.push((await ask('recolor', body)).status);
  };
  await send('DELETE', `${services.url}/_test/log`);
  // Five taps make this one slow. The loop below waits until the log shows its arrival, so the
  // unreadable picture surely comes second. Its 400 may arrive only after the 200, though it would
  // fail at once if it didn't have to wait.
  const longest = paint(5);
  while ((await get(`${services.url}/_test/log?path=/walls/recolor`)).json.length === 0);
  await Promise.all([longest, paint(1, 'AAAA')]);
  // A failure must not block the requests that come after it.
  await paint(1);
  expect(statuses).toEqual([200, 400, 200]);
});

it('tells the surfaces of a picture apart', async () => {
  const { json } = await ask('analyze', room());
  expect(json).toMatchObject(roomSize);
  const types = json.regions.map(({ type }: { type: string }) => type);
  expect(types).toEqual(expect.arrayContaining(['ceiling', 'floor', 'wall']));
  expect(json.regions[0]).toEqual({ type: 'wall', area_percentage: expect.any(Number) });
});

// Each case changes one thing in a request that is otherwise right. The width is 1200, so 1199 is
// the last column and a tap at 1200 lies just outside.
it.each([
  ['a tap beside the picture', { selections: [tap(1200, 0)] }, 'You tapped beside the picture.'],
  ['another form of color', { selections: [tap(0, 0, 'blue')] }, 'This color is unknown.'],
  ['no picture', { image_base64: 'AAAA' }, 'This picture can’t be read.'],
  [
    'a foreign address',
    { image_url: 'https://elsewhere.example/a.jpg' },
    'There is no picture at this address.',
  ],
  ['no selections', { selections: undefined }, 'The request is incomplete.'],
])('refuses %s in words', async (_, changes, text) => {
  // The changes come last to win over the defaults. The address of the room stays in the request
  // beside `image_base64`, which takes precedence.
  const answer = await ask('recolor', { selections: [tap(0, 0)], ...roomSize, ...room(), ...changes });
  expect([answer.status, answer.bytes.toString()]).toEqual([400, text]);
});
