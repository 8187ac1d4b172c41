import { isUnanswered } from '@/platform/fetch/requestError';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { searchErrorCodeOf } from '@/search/SearchError';
import type { PaintGroup } from './paintFamilies';
import { orderFamilyPage, PAGE_SIZE, selectForGroup } from './paintSearch';

export interface PaintBrowseGroupState {
  readonly results: readonly ProductSearchResult[];
  readonly loading: boolean;
  readonly error: boolean;
  /** How many answers of the search the group has gone through, also those that belong elsewhere. */
  readonly offset: number;
  readonly hasMore: boolean;
  readonly lastPageAdded: number;
}

export type PaintGroupStates = ReadonlyMap<PaintGroup['id'], PaintBrowseGroupState>;

type Search = (group: PaintGroup, offset: number) => Promise<ProductSearchResult[]>;

const initialState: PaintBrowseGroupState = {
  results: [],
  loading: false,
  error: false,
  offset: 0,
  hasMore: true,
  lastPageAdded: 0,
};

const maxLoads = 2;
/** The largest 32-bit value never comes. */
const seeds = 2 ** 32 - 1;

const isFamily = (group: PaintGroup) => !('parentId' in group);

/** What is asked for one library with one choice of filters. */
class Browsing {
  readonly states = new Map<PaintGroup['id'], PaintBrowseGroupState>();
  readonly requested = new Set<PaintGroup['id']>();
  queue: PaintGroup[] = [];

  constructor(
    readonly search: Search,
    readonly publish: (states: PaintGroupStates) => void,
  ) {}

  end({ id }: PaintGroup, state: PaintBrowseGroupState): void {
    this.requested.delete(id);
    this.states.set(id, { ...state, loading: false });
  }

  failQueue(): void {
    for (const group of this.queue.splice(0)) {
      this.end(group, { ...(this.states.get(group.id) ?? initialState), error: true });
    }
  }
}

/** Fills the groups of the paint browser, two at a time, those of an open family first. */
export class PaintGroupLoader {
  private readonly seed = Math.floor(Math.random() * seeds);
  private browsing?: Browsing;
  /** Searches of an earlier choice count until they have ended. */
  private loads = 0;

  /** Forgets what was loaded, and drops the answers that are still on their way. */
  start(search: Search, publish: (states: PaintGroupStates) => void): void {
    this.browsing = new Browsing(search, publish);
  }

  stop(): void {
    this.browsing = undefined;
  }

  /** Asks for the group's next page, or for its first only. */
  request(group: PaintGroup, onlyIfAbsent = false): void {
    const { browsing } = this;
    if (!browsing || browsing.requested.has(group.id)) return;
    const state = browsing.states.get(group.id);
    if (state && onlyIfAbsent) return;
    browsing.requested.add(group.id);
    browsing.states.set(group.id, { ...(state ?? initialState), loading: true, error: false });
    const queue = [...browsing.queue, group];
    browsing.queue = [...queue.filter((queued) => !isFamily(queued)), ...queue.filter(isFamily)];
    browsing.publish(new Map(browsing.states));
    this.loadNext();
  }

  private loadNext(): void {
    const { browsing } = this;
    while (browsing && this.loads < maxLoads) {
      const group = browsing.queue.shift();
      if (!group) return;
      this.loads += 1;
      void this.load(group, browsing);
    }
  }

  private async load(group: PaintGroup, browsing: Browsing): Promise<void> {
    const before = browsing.states.get(group.id) ?? initialState;
    const after = await this.nextPage(group, browsing.search, before).catch((error) => {
      // Those that wait for their turn would get no answer either.
      if (isUnanswered(error) || searchErrorCodeOf(error) === 'no_answer') browsing.failQueue();
      return { ...before, error: true };
    });
    this.loads -= 1;
    if (browsing === this.browsing) {
      browsing.end(group, after);
      browsing.publish(new Map(browsing.states));
    }
    this.loadNext();
  }

  private async nextPage(group: PaintGroup, search: Search, before: PaintBrowseGroupState) {
    const page = await search(group, before.offset);
    const added = orderFamilyPage(selectForGroup(group, page, before.results), this.seed);
    return {
      ...before,
      results: [...before.results, ...added],
      offset: before.offset + page.length,
      hasMore: page.length === PAGE_SIZE,
      lastPageAdded: added.length,
    };
  }
}
