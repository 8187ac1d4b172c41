import { CurrentUser } from '@/account/CurrentUser';
import { storeActions } from '@/app/state/storeActions';
import { remoteLog } from '@/app/tracking/remoteLog';
import { type JsonRecord, toText } from '@/lib/json';
import { isUnanswered, requestFailed } from '@/platform/fetch/requestError';
import { dataStoreEventEmitter } from '../events';
import { appData } from '../sync/appData/appData';
import { BaseSyncManager } from '../sync/BaseSyncManager';
import { messageOf } from '../sync/messageOf';
import { AWSPubSub } from '../sync/realtime/AWSPubSub';
import type { SyncResult } from '../sync/SyncManager';
import { shouldPeriodicSync } from '../sync/syncTiming';
import { productGroupsAPI } from './colorLibraryAPI';
import { downloadAllProducts, downloadProducts } from './downloadProducts';
import { LibraryDataStore } from './LibraryDataStore';
import { LibraryWork } from './LibraryWork';
import { removeLostGroup, storeGroup, updateGroups } from './updateGroups';
import { uploadProducts } from './uploadProducts';

/** Has go up again what the cloud has lost. Else older versions that colleagues bring back would replace it. */
async function returnLost(work: LibraryWork): Promise<void> {
  const pauses = await work.step(() => appData.fetchPauses());
  await work.step(() => LibraryDataStore.returnLost(pauses));
}

/** Brings one library and its changes. */
async function downloadGroup(work: LibraryWork, groupId: string): Promise<void> {
  const group = await work.step(() => productGroupsAPI.getProductGroup(groupId));
  await storeGroup(work, group);
  await returnLost(work);
  if (group.product_count > 0) await downloadProducts(work, group);
}

/** Keeps the product libraries in step with the cloud, one pass at a time. */
export class QPSyncMan extends BaseSyncManager {
  private static instance?: QPSyncMan;

  static get Instance(): QPSyncMan {
    QPSyncMan.instance ??= new QPSyncMan();
    return QPSyncMan.instance;
  }

  readonly emitter = dataStoreEventEmitter;

  private latestWork = this.newWork();

  private constructor() {
    super();
    AWSPubSub.quilletCloudListener = (notice) => this.onQuilletCloudNotification(notice);
    this.emitter.on('notices_missed', () => {
      this.work.endedAt = null;
    });
  }

  /** Runs a pass now, unless one runs already. Never fails. */
  async startSync(): Promise<SyncResult> {
    return this.work.pass ? 'busy' : this.startPass(this.work);
  }

  /** Like `startSync`, but waits for a pass that runs already. */
  async finishPass(): Promise<SyncResult> {
    return this.work.pass ?? this.startPass(this.work);
  }

  /** Runs a pass even if one runs already, which may be past what has changed. Never fails. */
  async catchUp(): Promise<void> {
    await this.work.pass;
    await this.startSync();
  }

  /** Whether changes of others may have been missed since the latest pass. */
  get isDue(): boolean {
    return shouldPeriodicSync(this.work.endedAt, Date.now());
  }

  /** Whether products wait that the service may still take. */
  async hasUploads(): Promise<boolean> {
    const waiting = await LibraryDataStore.getWaitingProducts();
    return waiting.some((product) => this.work.uploads.canGoUp(product));
  }

  /** Fetches a library with all that is new in it. Never fails. */
  async downloadProductGroupWithProducts(groupId: string): Promise<void> {
    const { work } = this;
    await this.download(work, groupId).catch((error) =>
      this.report(work, 'QP sync: download product group failed', error),
    );
  }

  /** Another device says that it has changed a library. What is true of it only the service knows. */
  async onQuilletCloudNotification(json: JsonRecord): Promise<void> {
    const { work } = this;
    const notice = { action: toText(json.action), id: toText(json.id), type: toText(json.type) };
    const { action, id, type } = notice;
    if (type === 'product-group' && id) {
      if (action === 'create') await this.downloadProductGroupWithProducts(id);
      if (action === 'update') {
        await this.download(work, id);
        // A colleague's upload may have overtaken the own one.
        void this.uploadTheRest(work);
      }
      if (action === 'delete') {
        await work
          .whileClosed(id, () => removeLostGroup(work, id))
          .catch((error) => this.report(work, 'QP sync: delete product group notification failed', error));
      }
    }
    if (work.isCurrent()) this.emitter.emit('pub_sub_notification', notice);
  }

  /** A pass that runs may still wait for an answer over the network before. */
  protected override async onNewNetwork(): Promise<void> {
    const { work } = this;
    await work.pass;
    if (work.error) await this.startSync();
  }

  private newWork(): LibraryWork {
    return new LibraryWork(() => this._networkIsOK().catch(() => false));
  }

  /** The work for whoever is signed in. */
  private get work(): LibraryWork {
    if (!this.latestWork.isCurrent()) {
      this.latestWork = this.newWork();
      this.setSyncing(false);
    }
    return this.latestWork;
  }

  private download(work: LibraryWork, groupId: string): Promise<void> {
    return work.downloadOnce(groupId, () => downloadGroup(work, groupId));
  }

  private startPass(work: LibraryWork): Promise<SyncResult> {
    const pass = this.run(work).finally(() => {
      work.pass = undefined;
      this.emitter.emit('library_sync_ended');
    });
    work.pass = pass;
    void pass.then((result) => {
      if (result !== 'skipped' && !work.error) void this.uploadTheRest(work);
    });
    return pass;
  }

  /** What was saved during a pass may have missed its upload, and what went up may have got lost again. */
  private async uploadTheRest(work: LibraryWork): Promise<void> {
    const waiting = await work.step(() => LibraryDataStore.getWaitingProducts()).catch(() => []);
    if (work.uploads.hasNew(waiting)) await this.startSync();
  }

  private async run(work: LibraryWork): Promise<SyncResult> {
    if (!CurrentUser.isAuthed) return 'skipped';
    const isAllowed = await work.isNetworkAllowed();
    if (!work.isCurrent()) return 'cancelled';
    if (!isAllowed) {
      work.error = requestFailed();
      this.setSyncing(false);
      return 'offline';
    }
    this.setSyncing(true);
    let uploadError: unknown;
    let error = await this.runStage(work, updateGroups, 'QP sync: update groups failed');
    error ??= await this.runStage(work, returnLost, 'QP sync: search for lost products failed');
    if (!error) {
      // What can't go up keeps nothing from coming.
      uploadError = await this.runStage(work, uploadProducts, 'QP sync: upsync products failed');
      error = await this.runStage(work, downloadAllProducts, 'QP sync: downsync failed');
    }
    const failure = error ?? uploadError;
    if (failure) this.report(work, 'QP sync failed', failure);
    const isCurrent = work.isCurrent();
    if (isCurrent) {
      work.error = error;
      if (!isUnanswered(error)) work.endedAt = Date.now();
    }
    // The next account may have a pass of its own by now.
    if (work === this.latestWork) this.setSyncing(false);
    if (!isCurrent) return 'cancelled';
    if (!failure) return 'complete';
    return isUnanswered(failure) ? 'offline' : 'failed';
  }

  /** Answers why it failed. */
  private runStage(
    work: LibraryWork,
    run: (work: LibraryWork) => Promise<void>,
    message: string,
  ): Promise<unknown> {
    return run(work).catch((error: unknown) => {
      this.report(work, message, error);
      return error;
    });
  }

  private setSyncing(isSyncing: boolean): void {
    this.isSyncing = isSyncing;
    const { error } = this.latestWork;
    storeActions.setQpSyncState({ isSyncing, currentlySyncingLibraries: [], error });
  }

  /** What ended with its session is no failure. */
  private report(work: LibraryWork, message: string, error: unknown): void {
    if (work.isCurrent()) remoteLog('error', message, { error: messageOf(error) });
  }
}
