import { CurrentUser } from '@/account/CurrentUser';
import { Scan } from '@/color/Scan';
import { checkScansForCZ3 } from '../../checkScansForCZ3';
import { appData } from '../appData/appData';
import { SyncKey } from '../SyncKey';
import type { SyncPass } from '../SyncPass';

const firstBatchSize = 20;
const pageSize = 50;
/** Of each kind and in each pass; older scans stay in the cloud. */
const mostScans = 100;

interface ScanKind {
  /** Who may use one of these instruments gets the scans of all. */
  hardware: readonly string[];
  fetch: typeof appData.fetchChromaReadingsPaginated;
}

const chroma: ScanKind = {
  hardware: ['color_zephor_pro', 'zephor'],
  fetch: appData.fetchChromaReadingsPaginated,
};
const brantix: ScanKind = {
  hardware: ['brantix', 'brantix_3', 'color_zephor_3'],
  fetch: appData.fetchBrantixReadingsPaginated,
};

/** What the two scan stages of a pass hand over. */
export interface ScanSyncState {
  /** The cursor at the start of the pass. */
  since: Date;
  latestUpdatedAt: Date;
  kinds: { kind: ScanKind; skip: number; count: number }[];
}

/** Gives the number of scans that came. */
async function downloadPage(
  pass: SyncPass,
  state: ScanSyncState,
  progress: ScanSyncState['kinds'][number],
  limit: number,
): Promise<number> {
  const { since } = state;
  const { kind, skip } = progress;
  const { scans, count } = await pass.wait(kind.fetch({ since, limit, skip }));
  progress.count = count;
  if (scans.length === 0) return 0;
  const records = scans.map((scan) => new Scan({ ...scan, isSynced: true }));
  checkScansForCZ3(records);
  await pass.wait(pass.stores.scanStore.bulkInsertOrReplace(records, { silent: true }));
  const latest = await SyncKey.Scans.findLatestUpdatedAt(scans);
  if (latest > state.latestUpdatedAt) state.latestUpdatedAt = latest;
  progress.skip += scans.length;
  return scans.length;
}

/** So few that a new phone shows something at once. */
export async function downsyncScansFirstBatch(pass: SyncPass): Promise<boolean> {
  const since = await pass.wait(SyncKey.Scans.lastSyncDate());
  const allowed = CurrentUser.allowableHardware;
  const kinds = [chroma, brantix].filter(({ hardware }) => hardware.some((type) => allowed.includes(type)));
  const state: ScanSyncState = {
    since,
    latestUpdatedAt: since,
    kinds: kinds.map((kind) => ({ kind, skip: 0, count: 0 })),
  };
  let saved = 0;
  for (const progress of state.kinds) saved += await downloadPage(pass, state, progress, firstBatchSize);
  pass.scanSyncState = state;
  if (saved === 0) return false;
  const { eventEmitter } = pass.stores.baseStore;
  eventEmitter.emit('scans_updated', 'remote');
  eventEmitter.emit('sync_data_available', 'scans');
  return true;
}

/** The cursor moves only here, when nothing before it can be missing any more. */
export async function downsyncScansRemaining(pass: SyncPass): Promise<boolean> {
  const state = pass.scanSyncState;
  if (!state) return false;
  let saved = 0;
  for (const progress of state.kinds) {
    const end = () => Math.min(progress.count, mostScans);
    while (progress.skip < end()) {
      const count = await downloadPage(pass, state, progress, Math.min(pageSize, end() - progress.skip));
      if (count === 0) break;
      saved += count;
    }
  }
  if (state.latestUpdatedAt > state.since) await SyncKey.Scans.setSyncDate(state.latestUpdatedAt);
  if (saved > 0) pass.stores.baseStore.eventEmitter.emit('scans_updated', 'remote');
  return saved > 0;
}
