import { CurrentUser } from '@/account/CurrentUser';
import { Scan } from '@/color/Scan';
import { checkScansForCZ3 } from '../../checkScansForCZ3';
import { showInHistory } from '../../folderScans';
import { appData } from '../appData/appData';
import { SyncKey } from '../SyncKey';
import type { SyncPass } from '../SyncPass';
import { saveScans } from './saveScans';

const firstBatchSize = 20;
const pageSize = 50;
/** How many of each kind a new phone gets; older scans stay in the cloud. */
const mostScans = 100;

interface ScanKind {
  /** Who may use one of these instruments gets the scans of all. */
  hardware: readonly string[];
  fetch: typeof appData.fetchChromaReadingsPaginated;
  /** Between the searches of two kinds scans of both can arrive, so each kind has its own. */
  cursor: SyncKey;
}

const kinds: ScanKind[] = [
  {
    hardware: ['zephor', 'cz1v2', 'color_zephor_2', 'color_zephor_pro'],
    fetch: appData.fetchChromaReadingsPaginated,
    cursor: SyncKey.Scans,
  },
  {
    hardware: ['brantix', 'brantix_3', 'color_zephor_3'],
    fetch: appData.fetchBrantixReadingsPaginated,
    cursor: SyncKey.Spectrums,
  },
];

const allowedKinds = () =>
  kinds.filter(({ hardware }) => hardware.some((type) => CurrentUser.allowableHardware.includes(type)));

/** The cursors of all scans that the account gets. */
export const scanCursors = () => allowedKinds().map(({ cursor }) => cursor);

/** How far a pass is with one kind of scan. */
export interface ScanProgress {
  kind: ScanKind;
  /** The cursor at the start of the pass. */
  since: Date;
  /** Latest change on the first page. What arrived since then may lie on pages that were read already. */
  latestUpdatedAt: Date;
  skip: number;
  count: number;
  most: number;
}

/** Gives the number of scans that came. */
async function downloadPage(pass: SyncPass, progress: ScanProgress, limit: number): Promise<number> {
  const { kind, since, skip } = progress;
  const { scans, count } = await pass.wait(kind.fetch({ since, limit, skip }));
  progress.count = count;
  if (scans.length === 0) return 0;
  const records = scans.map((scan) => new Scan({ ...scan, isSynced: true }));
  checkScansForCZ3(records);
  await saveScans(pass, records);
  // One may have come before, for a color that was edited.
  const added = scans.filter(({ createdAt }) => new Date(String(createdAt)) > since);
  const { dbToWrite, eventEmitter } = pass.stores.baseStore;
  const uuids = added.map(({ uuid }) => uuid);
  await pass.wait(showInHistory(dbToWrite, uuids));
  eventEmitter.emit('scans_updated', 'remote');
  if (skip === 0) progress.latestUpdatedAt = await kind.cursor.findLatestUpdatedAt(scans);
  progress.skip += scans.length;
  return scans.length;
}

async function startOf(pass: SyncPass, kind: ScanKind): Promise<ScanProgress> {
  const since = await pass.wait(kind.cursor.lastSyncDate());
  const isNewPhone = !(await pass.wait(kind.cursor.hasSyncedBefore()));
  const most = isNewPhone ? mostScans : Infinity;
  return { kind, since, latestUpdatedAt: since, skip: 0, count: 0, most };
}

/** So few that a new phone shows something at once. */
export async function downsyncScansFirstBatch(pass: SyncPass): Promise<boolean> {
  const progresses: ScanProgress[] = [];
  let saved = 0;
  for (const kind of allowedKinds()) {
    const progress = await startOf(pass, kind);
    saved += await downloadPage(pass, progress, firstBatchSize);
    progresses.push(progress);
  }
  pass.scanProgresses = progresses;
  if (saved > 0) pass.stores.baseStore.eventEmitter.emit('sync_data_available', 'scans');
  return saved > 0;
}

/** The cursors move only here, when nothing before them can be missing any more. */
export async function downsyncScansRemaining(pass: SyncPass): Promise<boolean> {
  let saved = 0;
  for (const progress of pass.scanProgresses) {
    const end = () => Math.min(progress.count, progress.most);
    while (progress.skip < end()) {
      const count = await downloadPage(pass, progress, Math.min(pageSize, end() - progress.skip));
      if (count === 0) break;
      saved += count;
    }
    // Without any scan too, as then it is known that there are none.
    await pass.wait(progress.kind.cursor.setSyncDate(progress.latestUpdatedAt));
  }
  return saved > 0;
}
