import type { WaitingProduct } from './LibraryDataStore';

/** What the service has taken so often and still lacks is not kept there. */
const mostAttempts = 5;

const versionOf = ({ dbid, updatedAt }: WaitingProduct) => `${dbid} ${updatedAt}`;

/** The order in which measured products go up: what has failed comes after all others, the latest failure last. */
export class UploadQueue {
  /** How often each version of a product went up. */
  private readonly attempts = new Map<string, number>();
  /** Ids of products, in the order of their latest failures. */
  private readonly failures = new Set<string>();
  /** The versions that waited when `next` was last asked. */
  private seen = new Set<string>();

  /** Whether a product may still be taken. One that was refused goes up again once it has changed, or the app starts. */
  canGoUp(product: WaitingProduct): boolean {
    return (this.attempts.get(versionOf(product)) ?? 0) < mostAttempts;
  }

  noteAttempt(product: WaitingProduct, isRefused: boolean): void {
    const version = versionOf(product);
    this.attempts.set(version, isRefused ? mostAttempts : (this.attempts.get(version) ?? 0) + 1);
    this.failures.delete(product.dbid);
  }

  noteFailure({ dbid }: WaitingProduct): void {
    this.failures.delete(dbid);
    this.failures.add(dbid);
  }

  /**
   * The products whose turn it is, all of one library. `waiting`: with the oldest change first. `left`: what is left to
   * the next pass, by its ids.
   */
  next(waiting: readonly WaitingProduct[], left: ReadonlyMap<string, unknown>): WaitingProduct[] {
    this.seen = new Set(waiting.map(versionOf));
    const failures = [...this.failures];
    const placeOf = ({ dbid }: WaitingProduct) => failures.indexOf(dbid);
    const inOrder = waiting
      .filter((product) => this.canGoUp(product) && !left.has(product.dbid))
      .toSorted((one, other) => placeOf(one) - placeOf(other));
    const end = inOrder.findIndex(({ groupId }) => groupId !== inOrder[0].groupId);
    return end < 0 ? inOrder : inOrder.slice(0, end);
  }

  /** Whether something has begun to wait since then. */
  hasNew(waiting: readonly WaitingProduct[]): boolean {
    return waiting.some((product) => !this.seen.has(versionOf(product)));
  }
}
