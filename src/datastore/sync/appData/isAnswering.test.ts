/*
 * Fakes the outcome of fetch and checks that a refusal or error status counts as the service,
 * while a successful answer or a failed request does not.
 */
import { joinApp } from '@/app/testing/joinApp';
import { isAnswering } from './isAnswering';

joinApp();

// The body decides nothing: HTML and JSON with status 200 both give false.
it.each<[string, () => Promise<Response>, boolean]>([
  ['a refusal', async () => new Response('{}', { status: 401 }), true],
  ['too many questions', async () => new Response('', { status: 429 }), true],
  ['a fault of the service', async () => new Response('', { status: 503 }), true],
  ['a log-in page', async () => new Response('<html></html>'), false],
  ['a log-in page in JSON', async () => new Response('{"success":true}'), false],
  ['no network', () => Promise.reject(new TypeError()), false],
])('tells the service from others: %s', async (_, answer, expected) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  expect(await isAnswering()).toBe(expected);
});
