type Subscriber = (height: number) => void;

let current = 0;
const subscribers = new Set<Subscriber>();

export const getTabBarHeight = (): number => current;

/** The main tabs tell how tall their bar is, so that messages can stand above it. */
export function publishTabBarHeight(height: number): void {
  if (height === current) return;
  current = height;
  for (const subscriber of [...subscribers]) subscriber(height);
}

export function subscribeTabBarHeight(subscriber: Subscriber): () => void {
  subscribers.add(subscriber);
  return () => void subscribers.delete(subscriber);
}
