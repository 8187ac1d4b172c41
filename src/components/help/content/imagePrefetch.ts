import { Image } from 'react-native';

const maxInFlight = 3;

interface WaitingImage {
  url: string;
  resolve: () => void;
  reject: (error: unknown) => void;
}

const waiting: WaitingImage[] = [];
let inFlight = 0;

function startWaiting(): void {
  while (inFlight < maxInFlight) {
    const next = waiting.shift();
    if (!next) return;
    inFlight += 1;
    void Image.prefetch(next.url)
      .then(next.resolve, next.reject)
      .finally(() => {
        inFlight -= 1;
        startWaiting();
      });
  }
}

/** Loads a picture ahead of its view, in turn with all others of the app. */
export const prefetchImage = (url: string): Promise<void> =>
  new Promise((resolve, reject) => {
    waiting.push({ url, resolve, reject });
    startWaiting();
  });

/** Never fails. */
export async function prefetchImages(
  urls: readonly string[],
): Promise<{ loaded: string[]; failed: string[] }> {
  const results = await Promise.allSettled(urls.map(prefetchImage));
  const withStatus = (status: string) => urls.filter((_, index) => results[index].status === status);
  return { loaded: withStatus('fulfilled'), failed: withStatus('rejected') };
}

/** Those on their way arrive all the same. */
export function clearPrefetchQueue(): void {
  for (const { reject } of waiting.splice(0)) reject(new Error('Prefetch cancelled'));
}
