import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { type JsonRecord, toList, toRecord, toText } from '@/lib/json';
import { waitAtMost } from '@/lib/waitAtMost';
import { fetch } from '@/platform/fetch';
import type {
  NativeFilterSet,
  QuilletColor,
  QuilletColorEvents,
  SearchResultRow,
} from '@/platform/nativeModules/QuilletColor.types';
import type { BatchingChains } from '../engine/batchingChain';
import { searchLibraryTask } from '../engine/searchLibrary';
import { downloadLibrary } from './downloadLibrary';
import { FilterSets } from './FilterSets';
import { filterIndexOf } from './filterIndexOf';
import { findInstalledLibrary, openInstalledLibrary } from './installedLibraries';
import { recompute } from './recompute';
import { toPackageId } from './toPackageId';
import { toResultRow } from './toResultRow';
import { toSearchRequest } from './toSearchRequest';

/** The start screen can't wait longer for what only decides about a menu entry. */
const patienceMs = 5000;
/** The library on the phone serves as long as no newer one is known. */
const updateCheckLimitMs = 5000;

type ProgressListener = (event: QuilletColorEvents['productDownloadDidUpdate']) => void;

interface RunningDownload {
  packageId: string;
  result: Promise<void>;
  controller: AbortController;
}

const toTexts = (json: unknown): string[] => toList(json).flatMap((value) => toText(value) ?? []);

const without = (filters: readonly FilterDescriptor[], { k, v }: FilterDescriptor) =>
  filters.filter((filter) => filter.k !== k || filter.v !== v);

/** The colour library where the maker's module is missing: the same calls, over our own product databases. */
export class LocalQuilletColor implements QuilletColor {
  private startedPackage?: string;
  private downloadBases: string[] = [];
  private running?: RunningDownload;
  private readonly listeners = new Set<ProgressListener>();
  private readonly filterSets = new FilterSets((packageId, isOnline) =>
    filterIndexOf(packageId, this.downloadBases, isOnline),
  );

  constructor(private readonly getChains: () => BatchingChains) {}

  addListener(_name: keyof QuilletColorEvents, listener: ProgressListener) {
    this.listeners.add(listener);
    return { remove: () => void this.listeners.delete(listener) };
  }

  async start(options: unknown): Promise<{ has_inspirations: boolean }> {
    const { device_api_key, session_token, package_id, urls } = toRecord(options);
    if (!device_api_key || !session_token) throw new Error('The colour library needs a key and a session.');
    const packageId = toPackageId(package_id);
    this.startedPackage = packageId;
    this.downloadBases = toTexts(toRecord(urls).product_download);
    const loading = filterIndexOf(packageId, this.downloadBases, false);
    const index = await waitAtMost(patienceMs, loading).catch(() => undefined);
    return { has_inspirations: index?.has_inspirations ?? false };
  }

  async isDownloadRequired(options: unknown): Promise<{ should_update: boolean }> {
    const { urls, package_id } = toRecord(options);
    const installed = await findInstalledLibrary(toPackageId(package_id));
    if (!installed) return { should_update: true };
    for (const url of toTexts(urls)) {
      const answer = await fetch(url, { method: 'HEAD', limitMs: updateCheckLimitMs }).catch(() => undefined);
      if (!answer?.ok) continue;
      const lastModified = answer.headers.get('Last-Modified');
      return { should_update: lastModified !== null && lastModified !== installed.lastModified };
    }
    return { should_update: false };
  }

  async download(options: unknown): Promise<void> {
    const { urls, package_id } = toRecord(options);
    const packageId = toPackageId(package_id);
    if (this.running?.packageId === packageId) return this.running.result;
    // Whoever has chosen another package waits for that one.
    void this.cancelDownload();
    const controller = new AbortController();
    const result = downloadLibrary({
      packageId,
      urls: toTexts(urls),
      signal: controller.signal,
      onProgress: (progress) => {
        for (const listener of [...this.listeners]) listener({ progress });
      },
    }).finally(() => {
      if (this.running?.controller === controller) this.running = undefined;
    });
    this.running = { packageId, result, controller };
    return result;
  }

  async cancelDownload(): Promise<void> {
    this.running?.controller.abort();
    // It may still be unpacking, and clears away what it has written by itself.
    this.running = undefined;
  }

  async fetchProductsFilterSet(options?: unknown): Promise<NativeFilterSet> {
    const named = toRecord(options);
    return this.filterSets.fetch(this.packageOf(named), 'products', named.online_mode === 'online');
  }

  async fetchInspirationsFilterSet(): Promise<NativeFilterSet> {
    // Only the service searches for them.
    return this.filterSets.fetch(this.packageOf({}), 'inspirations', true);
  }

  async selectFilter(filter: FilterDescriptor, set: NativeFilterSet): Promise<NativeFilterSet> {
    const selected = [...without(set.selectedFilters, filter), filter];
    return this.filterSets.withSelection(set, selected, this.packageOf({}));
  }

  async deselectFilter(filter: FilterDescriptor, set: NativeFilterSet): Promise<NativeFilterSet> {
    return this.filterSets.withSelection(set, without(set.selectedFilters, filter), this.packageOf({}));
  }

  async search(search: unknown): Promise<SearchResultRow[]> {
    const packageId = this.packageOf(toRecord(toRecord(search).color_search_opts));
    const library = await openInstalledLibrary(packageId);
    // No empty list: the app would keep it as the result, also after the download.
    if (!library) throw new Error(`The library of package ${packageId} is not on this phone.`);
    const request = toSearchRequest(search);
    const results = await library.database.runTask(searchLibraryTask, { request, chains: this.getChains() });
    return results.map(toResultRow);
  }

  async recompute(options: unknown): Promise<unknown> {
    return recompute(options);
  }

  /** The named package, else the started one. */
  private packageOf({ package_id }: JsonRecord): string {
    return toPackageId(package_id ?? this.startedPackage);
  }
}
