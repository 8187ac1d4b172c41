/*
 * Tests the content helpers as a chain: fetching a page through its store, cutting it at the LED
 * section, rewriting picture addresses and prefetching them. The network is replaced by a function
 * on globalThis that records each request and returns the current answer, while stored pages go
 * through the real key-value module. The queue and the store are shared by the whole module, so
 * the fetch tests clear the store first and the prefetch test lets every picture end.
 */
import { Image } from 'react-native';
import { setHost } from '@/platform/host';
import { keyValue } from '@/platform/keyValue';
import { settings } from '@/platform/settings';
import { fetchHelpContent } from './fetchHelpContent';
import { getOptimizedImageUrl } from './getOptimizedImageUrl';
import { clearHelpContentCache } from './helpContentCache';
import { clearPrefetchQueue, prefetchImages } from './imagePrefetch';
import { splitMarkdownAtLEDSection } from './splitMarkdownAtLEDSection';

const path = '/content/app-faq';
/**
 * The store's prefix, then the path and language joined by an underscore:
 * help_content_/content/app-faq_fr. The region of fr-CA is cut off before the key is built.
 */
const storedKey = `help_content_${path}_fr`;

describe('fetching a page', () => {
  const sent: [url: string, headers: unknown][] = [];
  // A function and not one Response, because a response body can be read only once and some tests
  // fetch twice.
  let answer = () => new Response('# FAQ');

  beforeEach(async () => {
    setHost({ lang: 'fr-CA' });
    sent.length = 0;
    answer = () => new Response('# FAQ');
    globalThis.fetch = async (url, init) => {
      sent.push([String(url), init?.headers]);
      return answer();
    };
    // Drops pages that an earlier test left under the same key.
    await clearHelpContentCache();
  });

  it('asks anew at every visit, in the language of the phone and without the headers of the app', async () => {
    await fetchHelpContent(path);
    // The first call stored the page, but its age is at least 0 ms and must be below 0 to count as
    // fresh, so a second request goes out.
    expect(await fetchHelpContent(path)).toBe('# FAQ');
    const request = [
      `${settings.helpContentUrl}${path}?lang=fr`,
      { Accept: 'text/markdown', 'Cache-Control': 'no-cache' },
    ];
    expect(sent).toEqual([request, request]);
  });

  it('fails with the status, and stores nothing', async () => {
    answer = () => new Response('', { status: 500, statusText: 'Internal Server Error' });
    await expect(fetchHelpContent(path)).rejects.toThrow(
      'Failed to fetch content: 500 Internal Server Error',
    );
    // The failed status throws before the page would be stored, so an error text can't end up as a
    // page.
    expect(await keyValue.get(storedKey)).toBeNull();
  });

  it('gives a stored page at once when the clock was set back', async () => {
    // A timestamp 60 seconds ahead gives an age of about -60000 ms, which is below 0 and so fresh.
    // The first call returns the old text while its own request runs on; the forced call doesn't
    // read the store at all.
    await keyValue.set(storedKey, JSON.stringify({ content: 'old', timestamp: Date.now() + 60_000 }));
    expect(await fetchHelpContent(path)).toBe('old');
    expect(await fetchHelpContent(path, undefined, true)).toBe('# FAQ');
  });

  it('forgets its own keys only', async () => {
    await keyValue.set('other', 'text');
    await fetchHelpContent(path);
    await clearHelpContentCache();
    expect([await keyValue.get(storedKey), await keyValue.get('other')]).toEqual([null, 'text']);
  });
});

describe('the LED section', () => {
  const card = '![blue](https://host/blue.png)\n\n**Solid blue**\nConnected\n';
  const indicator = { url: 'https://host/blue.png', title: 'Solid blue', description: 'Connected' };

  it.each([
    ['English', '## LED Indicators\n'],
    ['Spanish', '## Indicadores LED\n'],
    ['French in small letters', '## indicateurs led\n'],
  ])('becomes cards: %s', (_, heading) => {
    // The heading comes back as it was written, and both equal cards are kept. The part from "##
    // After" on appears in no field.
    expect(splitMarkdownAtLEDSection(`Before\n\n${heading}${card}\n${card}\n## After\nText`)).toEqual({
      before: 'Before\n\n',
      after: heading,
      indicators: [indicator, indicator],
    });
  });

  // The heading must have one blank after the signs and a line feed right after its words, and a
  // card needs an empty line below its picture. If either fails, the whole page stays in one
  // piece.
  it.each([
    ['other words', `## LED-Anzeigen\n${card}`],
    ['two blanks', `##  LED Indicators\n${card}`],
    ['a carriage return', `## LED Indicators\r\n${card}`],
    ['no card', '## LED Indicators\nNone'],
    ['no empty line after the picture', `## LED Indicators\n${card.replace('\n\n', '\n')}`],
  ])('stays text: %s', (_, page) => {
    expect(splitMarkdownAtLEDSection(page)).toEqual({ before: page, after: '', indicators: [] });
  });
});

it('asks the service for pictures in the size that is shown', () => {
  const wishes = 'width=280,quality=85,format=auto,fit=scale-down';
  const at = (address: string) => settings.helpContentUrl + address;
  // Only the path is rewritten, so the query ?v=2 stays at the end.
  expect(getOptimizedImageUrl(at('/images/led/blue.png?v=2'))).toBe(
    at(`/cdn-cgi/image/${wishes}/images/led/blue.png?v=2`),
  );
  // Slashes at the end of the path are dropped.
  expect(getOptimizedImageUrl(at('/images/'))).toBe(at(`/cdn-cgi/image/${wishes}/images`));
  expect(getOptimizedImageUrl('https://other.example/a.png')).toBe('https://other.example/a.png');
});

it('loads three pictures at a time, and forgets the waiting ones with the page', async () => {
  const finish: (() => void)[] = [];
  const prefetch = jest.spyOn(Image, 'prefetch').mockImplementation(
    () =>
      new Promise((resolve) => {
        // Keeps the resolver, so that the test decides when each picture is done.
        finish.push(() => resolve(true));
      }),
  );
  const result = prefetchImages(['1', '2', '3', '4', '5', '6']);
  expect(prefetch).toHaveBeenCalledTimes(3);
  finish[0]();
  // Lets the promise callbacks run: the first picture frees its place, the count falls from 3 to
  // 2, and the fourth starts.
  await new Promise(setImmediate);
  expect(prefetch).toHaveBeenLastCalledWith('4');
  // Only 5 and 6 still wait and are rejected. 2, 3 and 4 are on their way and still count as
  // loaded; resolving the first one again does nothing.
  clearPrefetchQueue();
  for (const end of finish) end();
  expect(await result).toEqual({ loaded: ['1', '2', '3', '4'], failed: ['5', '6'] });
});
