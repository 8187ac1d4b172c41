import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { fetch } from '@/platform/fetch';
import { buildSubscriptionWithPublishedURLS } from '../publishedUrls';

/** Two questions to each address may stay without an answer. */
const limitMs = 15_000;

const contentLength = ({ headers }: Response): number | undefined => {
  const length = headers.get('Content-Length');
  return length === null ? undefined : Number(length);
};

/** Asks for one byte, so that no archive is transferred; the answer names the size of the whole. */
async function sizeByRange(url: string): Promise<number | undefined> {
  const answer = await fetch(url, { headers: { Range: 'bytes=0-0' }, limitMs });
  if (!answer.ok) return undefined;
  const total = /\/(\d+)$/.exec(answer.headers.get('Content-Range') ?? '')?.[1];
  return total ? Number(total) : contentLength(answer);
}

async function sizeByHead(url: string): Promise<number | undefined> {
  const answer = await fetch(url, { method: 'HEAD', headers: { Accept: '*/*' }, limitMs });
  return answer.ok ? contentLength(answer) : undefined;
}

/** Size of a package's library archive in bytes, from the first address that tells it. */
export async function requestDownloadSize(subscription: ProductSubscription): Promise<number> {
  for (const url of subscription.published_urls ?? buildSubscriptionWithPublishedURLS(subscription)) {
    for (const askSize of [sizeByRange, sizeByHead]) {
      const size = await askSize(url).catch(() => undefined);
      if (size !== undefined) return size;
    }
  }
  throw new Error('could not perform head request');
}
