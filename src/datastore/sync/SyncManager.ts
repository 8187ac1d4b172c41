import { CurrentUser } from '@/account/CurrentUser';
import { currentSession, type Session } from '@/account/currentSession';
import { remoteLog } from '@/app/tracking/remoteLog';
import { waitAtMost } from '@/lib/waitAtMost';
import { appState } from '@/platform/appState';
import { themeManager } from '@/theme/themeManager';
import { DataStore } from '../DataStore';
import { type ChangeSource, dataStoreEventEmitter } from '../events';
import { BaseSyncManager } from './BaseSyncManager';
import { downsync } from './download/downsync';
import { scanCursors } from './download/downsyncScans';
import { messageOf } from './messageOf';
import { AWSPubSub } from './realtime/AWSPubSub';
import { SyncKey } from './SyncKey';
import { SyncPass, type SyncProgress } from './SyncPass';
import { shouldPeriodicSync, shouldScheduleSyncForDataChange } from './syncTiming';
import { restingPictures } from './upload/restingPictures';
import { upsync, upsyncPictures } from './upload/upsync';

const debounceMs = 3000;
const followUpDelayMs = 350;
const longestCancelMs = 5000;

/** How a pass ended, or the pictures that have gone up after it. */
export type SyncResult = 'skipped' | 'busy' | 'offline' | 'cancelled' | 'complete' | 'partial' | 'failed';

type Timer = ReturnType<typeof setTimeout>;

/** Without an open database a pass would go past what it can't save. */
const canSync = () => CurrentUser.isAuthed && !CurrentUser.isAnonymous && DataStore.isReady;

/** Whether the first download has brought something of each kind, if there is any. */
const hasFirstRecords = () =>
  SyncKey.haveAllSyncedBefore([...scanCursors(), SyncKey.Palettes, SyncKey.Inspections]);

/** Keeps the account's database in step with the cloud, one pass at a time. */
export class SyncManager extends BaseSyncManager {
  private static instance?: SyncManager;

  static get Instance(): SyncManager {
    SyncManager.instance ??= new SyncManager();
    return SyncManager.instance;
  }

  /** Milliseconds since 1970. */
  lastSyncCompletedAt: number | null = null;
  /** Whose latest pass has not brought everything, if one could start at all. */
  private unservedSession?: Session;
  /** Whether that is for want of the Wi-Fi that the user demands. */
  lacksWifi = false;

  private pass?: SyncPass;
  /** Whose pictures are going up, beside whatever passes follow. */
  private passOfPictures?: SyncPass;

  /** Whether the account's latest pass lacked a network, or answers with all that they should bring. */
  get isOffline(): boolean {
    return this.unservedSession?.isCurrent() ?? false;
  }

  /** How far the running pass is, while it downloads much. */
  get progress(): SyncProgress | undefined {
    return this.pass?.progress;
  }

  private running?: Promise<SyncResult>;
  /** The next pass is to bring more than what other devices may have changed. */
  private hasOwnCause = false;
  private syncDebounceTimer?: Timer;
  private syncIntervalTimer?: Timer;

  private constructor() {
    super();
    this.setSyncIntervalTimer();
    this.setupEventListeners();
  }

  /** Runs a pass now, and sends its pictures. Never fails. It is busy while an earlier one is at either of them. */
  async sync(): Promise<SyncResult> {
    restingPictures.wakeAll();
    this.hasOwnCause = true;
    const { result, pictures } = await this.startPass();
    return pictures ?? result;
  }

  /** Runs a pass soon; many calls in a row lead to one. `isNotice`: it is about the news of other devices alone. */
  scheduleSync({ isNotice = false } = {}): void {
    if (!isNotice) this.hasOwnCause = true;
    this.restartDebounce();
  }

  /** Like `sync`, but waits for no pictures, and when a pass runs already, for its end. */
  async finishPass(): Promise<void> {
    this.hasOwnCause = true;
    if ((await this.startPass()).result === 'busy') await this.running;
  }

  /** Lets a running pass end early, and waits for that, but not for long. */
  async cancelSync(): Promise<void> {
    const { pass, running } = this;
    if (!pass || !running) return;
    pass.isCancelled = true;
    await waitAtMost(longestCancelMs, running);
    // Too slow to be stopped: if its account is still signed in, it may as well finish.
    pass.isCancelled = false;
  }

  setSyncIntervalTimer(): void {
    const intervalMs = themeManager.isBrantix ? 30_000 : 45_000;
    this.syncIntervalTimer ??= setInterval(() => void this.checkForWork(), intervalMs);
  }

  /** The next `scheduleSync` starts it again. */
  clearSyncIntervalTimer(): void {
    clearInterval(this.syncIntervalTimer);
    this.syncIntervalTimer = undefined;
  }

  /** What other phones have told meanwhile was missed. */
  protected override onNewNetwork(): void {
    // Some networks answer in the service's place.
    restingPictures.wakeAll();
    this.scheduleSync({ isNotice: true });
    AWSPubSub.reconnect();
  }

  private setupEventListeners(): void {
    const onChange = (source: ChangeSource) => {
      if (shouldScheduleSyncForDataChange(source)) this.scheduleSync();
    };
    dataStoreEventEmitter.on('palette_updated', (_palette, source) => onChange(source));
    dataStoreEventEmitter.on('palette_added_or_removed', onChange);
    dataStoreEventEmitter.on('inspections_updated', onChange);
    dataStoreEventEmitter.on('scans_updated', onChange);
    appState.onChange((state) => {
      if (state !== 'active') return;
      this.scheduleSync();
      AWSPubSub.reconnect();
    });
  }

  private restartDebounce(delayMs = debounceMs): void {
    clearTimeout(this.syncDebounceTimer);
    this.syncDebounceTimer = setTimeout(() => {
      this.syncDebounceTimer = undefined;
      void this.startPass();
    }, delayMs);
    this.setSyncIntervalTimer();
  }

  /** The safety net for what no event and no notice has brought up. */
  private async checkForWork(): Promise<void> {
    const isActive = appState.current() === 'active';
    const isDue = isActive && shouldPeriodicSync(this.lastSyncCompletedAt, Date.now());
    if (isDue || (await DataStore.needsUpsync())) this.scheduleSync();
    // On a new phone somebody may wait for them.
    else if (isActive && canSync() && !(await hasFirstRecords())) this.scheduleSync({ isNotice: true });
  }

  /** Nothing once its account is gone: it has nothing more to do then, however long it still waits for an answer. */
  private get currentPass(): SyncPass | undefined {
    return this.pass?.isCurrent() ? this.pass : undefined;
  }

  /** `pictures`: how those end that go up after the pass. */
  private async startPass(): Promise<{ result: SyncResult; pictures?: Promise<SyncResult> }> {
    if (!canSync()) return { result: 'skipped' };
    if (this.currentPass) {
      this.currentPass.needsFollowUp = true;
      return { result: 'busy' };
    }
    if (!(await this._networkIsOK().catch(() => false))) {
      this.tell(true, await this.isWaitingForWifi().catch(() => false));
      return { result: 'offline' };
    }
    // Meanwhile another call may have started one, or the user has signed out.
    if (this.currentPass) return { result: 'busy' };
    if (!canSync()) return { result: 'skipped' };

    const pass = new SyncPass(!this.hasOwnCause);
    this.pass = pass;
    this.isSyncing = true;
    this.hasOwnCause = false;
    this.running = this.run(pass).then((result) => {
      this.end(pass, result);
      return result;
    });
    const result = await this.running;
    return { result, pictures: this.sendPictures(pass, result) };
  }

  private async sendPictures(pass: SyncPass, result: SyncResult): Promise<SyncResult> {
    if (result !== 'complete' && result !== 'partial') return result;
    if (this.passOfPictures?.isCurrent()) return 'busy';
    this.passOfPictures = pass;
    const left = await upsyncPictures(pass, () => this._networkIsOK().catch(() => false));
    const ofPictures = this.resultOf(pass, left);
    if (this.passOfPictures === pass) this.passOfPictures = undefined;
    // Their addresses have to go up before other phones see them, and somebody may wait there.
    if (this.syncDebounceTimer) this.restartDebounce(0);
    return ofPictures === 'complete' ? result : ofPictures;
  }

  private resultOf(pass: SyncPass, failed: readonly string[]): SyncResult {
    this.logIfNonZero(failed.length, 'Failed stages:', ...failed);
    if (pass.isSilent) {
      remoteLog('warn', 'Sync ended: the service is silent', { failed: failed.join(', ') });
      return 'offline';
    }
    if (pass.isCancelled || !pass.isCurrent()) return 'cancelled';
    return failed.length === 0 ? 'complete' : 'partial';
  }

  private async run(pass: SyncPass): Promise<SyncResult> {
    try {
      const failed = await upsync(pass);
      if (!pass.isCancelled && pass.isCurrent()) {
        const missing = await downsync(pass);
        pass.hasEverything = missing.length === 0 && !pass.isSilent;
        failed.push(...missing);
      }
      return this.resultOf(pass, failed);
    } catch (error) {
      remoteLog('error', 'Sync failed', { error: messageOf(error) });
      return 'failed';
    }
  }

  private end(pass: SyncPass, result: SyncResult): void {
    // The next account may have a pass of its own by now.
    if (this.pass !== pass) return;
    this.pass = undefined;
    this.isSyncing = false;
    this.lastSyncCompletedAt = Date.now();
    this.tell(result !== 'cancelled' && !pass.hasEverything);
    if (pass.needsFollowUp) setTimeout(() => this.restartDebounce(), followUpDelayMs);
  }

  private tell(isOffline: boolean, lacksWifi = false): void {
    this.unservedSession = isOffline ? currentSession() : undefined;
    this.lacksWifi = lacksWifi;
    dataStoreEventEmitter.emit('sync_progress');
  }
}
