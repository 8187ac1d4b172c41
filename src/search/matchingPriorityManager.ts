/*
 * Keeps the batching chains for matching and replaces them when a newer matrix turns up. The
 * constructor takes the built-in matrix, so lookups work at once; initialize then reads the cached
 * copy, asks the content store, and starts an hourly fetch and a check on return from the
 * background. Built-in, cached and fetched documents all pass through processJSONData, which
 * compares their freshness, so an older one arriving late can't replace a newer one. Lookups read
 * memory only and never wait for the network.
 */
import { isRecord } from '@/lib/json';
import { appState } from '@/platform/appState';
import type { AppStateName } from '@/platform/appState/types';
import { fetch } from '@/platform/fetch';
import { files } from '@/platform/files';
import { settings } from '@/platform/settings';
import {
  type BatchingChain,
  type BatchingChains,
  chainsOfMatrix,
  findBatchingChain,
  type MatchingChainEntry,
  type MatchPriorityMatrix,
} from './engine/batchingChain';
import { matchPriorityMatrix } from './engine/matchPriorityMatrix';
import { compareMatrixFreshness, getMatrixFreshness, type MatrixFreshness } from './engine/matrixFreshness';

export { MATCHING_PRIORITY_ANY } from './engine/batchingChain';

const refreshPeriodMs = 60 * 60 * 1000;
const checkSpacingMs = 5 * 60 * 1000;

interface TaggedLab {
  batch: string;
  model?: string | null;
}

export const isMatchPriorityMatrix = (json: unknown): json is MatchPriorityMatrix =>
  isRecord(json) && isRecord(json.v1);

export const matchPriorityMatrixUrl = (): string =>
  `${settings.contentStoreUrl}/matching-service/match_priority_matrix.json`;

/** Holds the newest matching-priority matrix: the built-in one, the cached one or the one of the content store. */
export class MatchingPriorityManager {
  private configurations: BatchingChains = new Map();
  private currentMatrixFreshness: MatrixFreshness | null = null;
  /**
   * Kept in memory only. While it is null, before a full fetch has brought the header, any
   * Last-Modified counts as a change.
   */
  private lastModified: string | null = null;
  private lastCheckTime = 0;
  private isFetching = false;
  private autoUpdateTimer?: ReturnType<typeof setInterval>;
  private stopListening?: () => void;
  private lastAppState: AppStateName = 'active';
  private backgroundedAt = 0;
  private initialized = false;

  constructor() {
    this.processJSONData(matchPriorityMatrix);
  }

  /** From now on a newer matrix is taken over as soon as there is one. */
  initialize(): void {
    if (this.initialized) return;
    this.initialized = true;
    // loadCachedData swallows its own failures, so the fetch follows even when there is no cache
    // file.
    void this.loadCachedData().then(() => this.fetchUpdates());
    this.startAutoUpdate();
  }

  /** All chains, for a search that runs elsewhere. */
  get chains(): BatchingChains {
    return this.configurations;
  }

  getBatchingChain(
    inputModel?: string | null,
    measurementConditionBatch?: string | null,
  ): BatchingChain | null {
    return findBatchingChain(this.configurations, inputModel, measurementConditionBatch);
  }

  configurationForKey(key: string): BatchingChain | null {
    return this.configurations.get(key) ?? null;
  }

  allConfigurationKeys(): string[] {
    return [...this.configurations.keys()];
  }

  hasConfigurationForKey(key: string): boolean {
    return this.configurations.has(key);
  }

  inputMatches({ inputBatch, inputModel }: MatchingChainEntry, { batch, model }: TaggedLab): boolean {
    // A missing model on either side fits every model: an entry with inputBatch '99' and
    // inputModel null takes a lab of batch '99' and model '16.2'. The batch has no such freedom
    // and must be equal.
    return inputBatch === batch && (inputModel === null || !model || inputModel === model);
  }

  targetMatches(entry: MatchingChainEntry, batch: string, model: string | null): boolean {
    return entry.batch === batch && (entry.model === null || model === null || entry.model === model);
  }

  findMatchingSearchLab<Lab extends TaggedLab>(entry: MatchingChainEntry, labs: readonly Lab[]): Lab | null {
    return labs.find((lab) => this.inputMatches(entry, lab)) ?? null;
  }

  /** Takes over a document when it is newer than the present one. */
  processJSONData(document: unknown): boolean {
    if (!isMatchPriorityMatrix(document)) return false;
    const freshness = getMatrixFreshness(document);
    const current = this.currentMatrixFreshness;
    // Equal freshness is turned down too, so fetching the present matrix again changes nothing and
    // writes no file.
    if (current && compareMatrixFreshness(freshness, current) <= 0) return false;
    // The chains are built before either field changes. If that throws, the old chains and their
    // freshness still belong together.
    this.configurations = chainsOfMatrix(document);
    this.currentMatrixFreshness = freshness;
    return true;
  }

  async fetchUpdates(): Promise<boolean> {
    // A second call doesn't wait for the running one. Its false says only that this call took
    // nothing over.
    if (this.isFetching) return false;
    this.isFetching = true;
    this.lastCheckTime = Date.now();
    try {
      const response = await fetch(matchPriorityMatrixUrl(), { headers: { Accept: 'application/json' } });
      if (!response.ok) return false;
      this.lastModified = response.headers.get('Last-Modified') ?? this.lastModified;
      const document: unknown = await response.json();
      if (!this.processJSONData(document)) return false;
      // The new matrix is already in use here, so a failed write costs only the copy for the next
      // start, and the result stays true.
      await this.saveCachedData(document).catch(() => {});
      return true;
    } catch {
      return false;
    } finally {
      this.isFetching = false;
    }
  }

  /** Asks for one byte to learn whether the document has changed, and only then for all of it. */
  async checkForUpdates(): Promise<boolean> {
    // A full fetch sets lastCheckTime as well: after one at 12:00, checks ask nothing before
    // 12:05. The hourly timer calls fetchUpdates directly and isn't held back by this.
    if (Date.now() - this.lastCheckTime < checkSpacingMs) return false;
    this.lastCheckTime = Date.now();
    try {
      const response = await fetch(matchPriorityMatrixUrl(), { headers: { Range: 'bytes=0-0' } });
      const lastModified = response.ok ? response.headers.get('Last-Modified') : null;
      return lastModified !== null && lastModified !== this.lastModified ? this.fetchUpdates() : false;
    } catch {
      return false;
    }
  }

  getCacheFilePath(): string {
    return `${files.caches}/match_priority_cache.json`;
  }

  async loadCachedData(): Promise<void> {
    try {
      this.processJSONData(JSON.parse(await files.readText(this.getCacheFilePath())));
    } catch {
      // Without a readable copy the built-in matrix holds.
    }
  }

  async saveCachedData(document: unknown): Promise<void> {
    await files.writeText(this.getCacheFilePath(), JSON.stringify(document));
  }

  startAutoUpdate(): void {
    // Ends an earlier timer and listener first, so that starting twice doesn't leave two of each.
    this.stopAutoUpdate();
    this.autoUpdateTimer = setInterval(() => void this.fetchUpdates(), refreshPeriodMs);
    this.stopListening = appState.onChange((state) => this.appStateChanged(state));
  }

  stopAutoUpdate(): void {
    clearInterval(this.autoUpdateTimer);
    this.stopListening?.();
  }

  private appStateChanged(state: AppStateName): void {
    // Compares with the state before this one, which is why lastAppState is overwritten last.
    // Coming back after four minutes does nothing; after five it calls checkForUpdates, which
    // still applies its own spacing.
    const isBack = this.lastAppState === 'background' && state === 'active';
    if (isBack && Date.now() - this.backgroundedAt >= checkSpacingMs) void this.checkForUpdates();
    if (state === 'background') this.backgroundedAt = Date.now();
    this.lastAppState = state;
  }
}

export const matchingPriorityManager = new MatchingPriorityManager();
export default matchingPriorityManager;
