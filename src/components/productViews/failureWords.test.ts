/*
 * Checks that a search which gets no usable answer still ends, and with which title. The fetch
 * function and the phone's library are both stubbed with the answer of the case, and fake timers
 * let thirty seconds pass at once.
 */
import { joinApp } from '@/app/testing/joinApp';
import type { OnlineMode } from '@/color/ProductFilterSet';
import { initTranslations } from '@/i18n/translate';
import { provideQuilletColor } from '@/platform/nativeModules';
import { askLibrary } from '@/search/askLibrary';
import { ProductSearch } from '@/search/ProductSearch';
import { failureWords } from './failureWords';

/**
 * Never settles, so only a time limit in the search can end the wait.
 */
const silence = () => new Promise<never>(() => {});
const library = { search: silence, isDownloadRequired: silence, addListener: jest.fn() };
provideQuilletColor(() => library as never);

beforeAll(() => {
  initTranslations();
  joinApp();
});
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

it.each<[string, OnlineMode, () => Promise<Response>, string]>([
  ['a silent service', 'online', silence, 'No Network'],
  ['the log-in page of a network', 'online', async () => new Response('<html></html>'), 'No Network'],
  ['a refusal', 'online', async () => new Response('{}', { status: 500 }), 'Error'],
  ['a silent library on the phone', 'offline', silence, 'Error'],
])('a search ends with %s after half a minute at the latest', async (_, mode, answer, title) => {
  const isAsked = new Promise<void>((resolve) => {
    const ask = () => {
      resolve();
      return answer();
    };
    // Both routes get the same stub, and the mode of the search decides which one is asked.
    globalThis.fetch = ask;
    library.search = ask as typeof silence;
  });
  const words = askLibrary(ProductSearch.ProductSearch(mode), () => true).catch(failureWords);
  // Time moves on only after the question was put, so the thirty seconds cover the wait for its
  // answer.
  await isAsked;
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await words).toMatchObject({ title });
});
