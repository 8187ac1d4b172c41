/*
 * Checks how `WallPainting` deals with answers that come late, out of order or not at all. A fake
 * `fetch` holds each recolor request open in `requests`, so a test decides when and in which order
 * they end. Failures that reach the callback are gathered as text.
 */
import { waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { WallPainting } from './WallPainting';

interface Request {
  /**
   * The `tap_x` of each selection in the request body, enough to tell the taps apart.
   */
  taps: number[];
  answer(result: string): Promise<void>;
  refuse(): Promise<void>;
}

const requests: Request[] = [];
const failures: string[] = [];
/**
 * Gives the promise chains behind a tap or an answer time to run before the test looks at the
 * state.
 */
const settle = () => new Promise<void>((resolve) => setTimeout(resolve, 20));

// Emptied in place, as the mocks and tests hold on to the same two arrays.
beforeEach(() => {
  requests.length = 0;
  failures.length = 0;
  // Nothing decodes pictures here.
  jest
    .spyOn(Image, 'getSize')
    .mockImplementation(((_uri: string, found: (...size: number[]) => void) =>
      found(1200, 800)) as typeof Image.getSize);
  globalThis.fetch = jest.fn(async (url, init) => {
    // The analysis that `open` waits for is answered at once, so only recolor requests are held.
    if (!String(url).endsWith('/recolor')) return Response.json({ regions: [] });
    const { selections } = JSON.parse(String(init?.body));
    return new Promise<Response>((resolve) => {
      const end = (response: Response) => {
        resolve(response);
        return settle();
      };
      requests.push({
        taps: selections.map(({ tap_x }: { tap_x: number }) => tap_x),
        answer: (text) => end(Response.json({ result_base64: btoa(text), segments: [] })),
        refuse: () => end(new Response('asleep', { status: 503 })),
      });
    });
  });
});

/**
 * Resolves once the photo is open; a `paint` before that would be ignored.
 */
async function startPainting() {
  const painting = new WallPainting((error) => failures.push(String(error)));
  await painting.open('https://example.com/room.jpg');
  // Not waiting for `paint` itself, which stays pending until the test answers its request.
  const tap = (tapX: number) => {
    void painting.paint({ tapX, tapY: 1, targetColor: '#4A90D9' });
    return settle();
  };
  return { painting, tap };
}

it('sends all taps each time, and shows only the answer to the latest', async () => {
  const { painting, tap } = await startPainting();
  // Both taps start in the same turn. The second still sends [1, 2], because `paint` stores its
  // selection before it first waits.
  await Promise.all([tap(1), tap(2)]);
  expect(requests.map(({ taps }) => taps)).toEqual([[1], [1, 2]]);
  await requests[0].answer('old');
  expect(painting.snapshot()).toMatchObject({ result: undefined, isRecoloring: true });
  await requests[1].answer('new');
  await waitFor(() => expect(painting.snapshot().result).toBeDefined());
  const { result } = painting.snapshot();

  // A refused request keeps the last result and the new tap, so the next request would send all
  // three again.
  await tap(3);
  await requests[2].refuse();
  expect(failures).toEqual(['Error: Wall recolor failed (503): asleep']);
  expect(painting.snapshot()).toMatchObject({ result, isRecoloring: false, selections: [{}, {}, {}] });
});

it.each<[string, (painting: WallPainting) => void]>([
  [
    'taken back',
    (painting) => {
      // The first undo sends a request with tap 1 alone; the second leaves no taps, which needs no
      // request and makes the earlier ones unwanted.
      void painting.undo();
      void painting.undo();
    },
  ],
  [
    'on a photo that another one has followed',
    (painting) => void painting.open('https://example.com/hall.jpg'),
  ],
  ['on a page that is closed', (painting) => painting.close()],
])('drops what comes late for a tap %s', async (_, leave) => {
  const { painting, tap } = await startPainting();
  await tap(1);
  await tap(2);
  leave(painting);
  await requests[0].answer('old');
  await requests[1].refuse();
  expect(failures).toEqual([]);
  expect(painting.snapshot()).toMatchObject({ selections: [], isRecoloring: false });
  expect(painting.snapshot().result).toBeUndefined();
});
