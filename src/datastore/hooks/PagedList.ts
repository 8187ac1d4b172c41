import { createRequests } from '@/app/waits/createRequests';
import { type ChangeSource, dataStoreEventEmitter } from '../events';
import type { Page } from '../stores/SyncedStore';
import { createPacer } from './createPacer';
import { readInTurn } from './readInTurn';

/** Where a list takes its records from: a whole table, or what belongs to one owner, such as a folder. */
export interface ListSource<Item> {
  fetchCount(owner: string): Promise<number>;
  fetchItems(page: Page, owner: string): Promise<Item[]>;
  /** Answers how to end it. A callback without a source stands for a change by the user. */
  onChange(callback: (source?: ChangeSource) => void, owner: string): () => void;
}

interface ListState<Item> {
  items: Item[];
  /** How many records there are, loaded or not. Nothing until they have been counted. */
  itemCount?: number;
  /** Until the first page has come. */
  isLoadingItems: boolean;
  isRefreshingItems: boolean;
}

interface Followed<Item> {
  source: ListSource<Item>;
  owner: string;
  pageSize: number;
}

const ignore = () => {};

const mostItems = 250_000;

/** The loaded part of a list of records that others add to, change and delete meanwhile. */
export class PagedList<Item extends { uuid: string }> {
  private state: ListState<Item>;
  private followed?: Followed<Item>;
  private syncDate?: Date;
  private readonly listeners = new Set<() => void>();
  private readonly countRequests = createRequests();
  private readonly itemRequests = createRequests();
  private readonly refreshes = createRequests();
  /** A first download announces hundreds of records one by one. */
  private readonly reloadPacer = createPacer(() => this.reload());

  constructor(private readonly initialItems?: Item[]) {
    this.state = {
      items: initialItems ?? [],
      isLoadingItems: !initialItems,
      isRefreshingItems: false,
    };
  }

  readonly snapshot = (): ListState<Item> => this.state;

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Loads the first page and keeps the list up to date. Answers how to end it. */
  follow(followed: Followed<Item>): () => void {
    this.followed = followed;
    const ends = [
      followed.source.onChange((source) => {
        if (source === 'remote') this.reloadPacer.run();
        else void this.reload();
      }, followed.owner),
      dataStoreEventEmitter.on('db_ready', () => this.load()),
    ];
    this.load();
    return () => {
      for (const end of ends) end();
      this.reloadPacer.stop();
      this.dropAnswers();
      this.refreshes.drop();
      this.set({ isRefreshingItems: false });
    };
  }

  /** Called with the time of the last download, at first with that before the list began. */
  followSync(date: Date): void {
    const isNew = this.syncDate && this.syncDate !== date;
    this.syncDate = date;
    if (isNew && !this.state.isRefreshingItems) this.reloadPacer.run();
  }
  /** Adds the next page. Damaged records leave gaps in a page, so it goes on until something new has come. */
  readonly loadMore = async (): Promise<void> => {
    const { items, itemCount = 0, isRefreshingItems } = this.state;
    if (isRefreshingItems) return;
    const isLatest = this.itemRequests.watch();
    const loaded = new Set(items.map(({ uuid }) => uuid));
    let added: Item[] = [];
    for (let skip = items.length; skip < itemCount && added.length === 0; skip += this.pageSize) {
      const page = await this.fetchItems(skip, this.pageSize);
      if (!isLatest()) return;
      // What is loaded was read again meanwhile. Records may have moved from one page to the other.
      if (this.state.items !== items) return this.loadMore();
      added = page.filter(({ uuid }) => !loaded.has(uuid));
    }
    if (added.length === 0) return;
    this.itemRequests.drop();
    this.set({ items: [...items, ...added] });
  };

  /** The user has pulled the list down: back to the first page. */
  readonly refresh = async (): Promise<void> => {
    const isLatestCount = this.countRequests.start();
    const isLatest = this.itemRequests.start();
    const isLatestRefresh = this.refreshes.start();
    this.set({ isRefreshingItems: true });
    try {
      const [itemCount, items] = await Promise.all([this.fetchCount(), this.fetchItems(0, this.pageSize)]);
      if (isLatest()) this.set({ items, isLoadingItems: false, ...(isLatestCount() && { itemCount }) });
    } catch {
      // The list stays as it was.
    }
    if (isLatestRefresh()) this.set({ isRefreshingItems: false });
  };

  /** Answers all records there are. They take the place of the loaded ones unless `apply` is false. */
  readonly loadAll = async (apply = true): Promise<Item[]> => {
    const items = await this.fetchItems(0, mostItems);
    if (apply) {
      this.dropAnswers();
      this.set({ items, itemCount: items.length, isLoadingItems: false });
    }
    return items;
  };

  private get pageSize(): number {
    return this.followed?.pageSize ?? 0;
  }

  private async fetchCount(): Promise<number> {
    return this.followed ? this.followed.source.fetchCount(this.followed.owner) : 0;
  }

  private async fetchItems(skip: number, take: number): Promise<Item[]> {
    return this.followed ? this.followed.source.fetchItems({ skip, take }, this.followed.owner) : [];
  }

  private load(): void {
    const isLatestCount = this.countRequests.start();
    const isLatest = this.itemRequests.start();
    readInTurn(isLatestCount, () => this.fetchCount()).then(
      (itemCount) => isLatestCount() && this.set({ itemCount }),
      ignore,
    );
    if (this.initialItems) return;
    readInTurn(isLatest, () => this.fetchItems(0, this.pageSize)).then(
      (items) => isLatest() && this.set({ items, isLoadingItems: false }),
      ignore,
    );
  }

  /** Reads what is loaded again, and as many more as have been added: they must not push the last ones out. */
  private async reload(): Promise<void> {
    const isLatestCount = this.countRequests.start();
    const { itemCount: countBefore = 0 } = this.state;
    try {
      const itemCount = await this.fetchCount();
      const added = Math.min(Math.max(itemCount - countBefore, 0), this.pageSize);
      let isLatest = () => false;
      while (isLatestCount() && !isLatest()) {
        isLatest = this.itemRequests.watch();
        const items = await this.fetchItems(0, Math.max(this.state.items.length + added, this.pageSize));
        // The next page may have come meanwhile. It belongs to what must be read again.
        if (!isLatestCount() || !isLatest()) continue;
        this.set({ items, itemCount, isLoadingItems: false });
      }
    } catch {
      // The list stays as it was until the next change.
    }
  }

  private dropAnswers(): void {
    this.countRequests.drop();
    this.itemRequests.drop();
  }

  private set(change: Partial<ListState<Item>>): void {
    this.state = { ...this.state, ...change };
    for (const listener of [...this.listeners]) listener();
  }
}
