import type { Random } from './randomOf';

/** From a proxy, or from a network that wants a log-in first. */
const strangeAnswers = ['', 'null', '"Welcome"', '{"error":"busy"}'];

/** The ids of what a request brings up: records in its body, or the product that its address names. */
const idsIn = (url: string, body: unknown): string[] =>
  [...`${url} ${body}`.matchAll(/"_id":"([^"]+)"|products\/([^/]+)\/_update/g)].map(
    ([, record, product]) => record ?? product,
  );

/**
 * From now on the phones that have been started reach the cloud's data over a network as bad as it can be: requests and
 * answers get lost, the service fails, somebody else answers in its place, and some records are refused each time.
 * `onArrival` runs while the phone still waits for the answer. The function that comes back mends the network.
 */
export function spoilNetwork(
  { below, pick }: Random,
  onArrival: () => Promise<unknown> = async () => {},
): () => void {
  const { fetch } = globalThis;
  const isRefused = new Map<string, boolean>();
  const refuse = (id: string) => {
    if (!isRefused.has(id)) isRefused.set(id, below(20) === 0);
    return isRefused.get(id);
  };
  globalThis.fetch = async (input, init) => {
    const url = String(input);
    if (!/\/(appdata|qp)\//.test(url)) return fetch(input, init);
    const fault = below(24);
    if (fault === 0) throw new TypeError('The request got lost.');
    if (fault === 1) return new Response('{}', { status: 500 });
    if (fault === 2) return new Response(pick(strangeAnswers));
    if (idsIn(url, init?.body).filter(refuse).length > 0) return new Response('{}', { status: 422 });
    const answer = await fetch(input, init);
    const content = await answer.text();
    await onArrival();
    if (fault === 3) throw new TypeError('The answer got lost.');
    return new Response(content, answer);
  };
  return () => {
    globalThis.fetch = fetch;
  };
}
