import { CurrentUser } from '@/account/CurrentUser';
import { appData } from '@/datastore/sync/appData/appData';
import { SyncPass } from '@/datastore/sync/SyncPass';
import { appState } from '@/platform/appState';
import { normalEmail } from '../AccountWork';
import type { QCJob } from '../records/QCJob';
import { qcSyncEnabled } from './qcSyncEnabled';

const pauseMs = 2000;

async function isMeasuredByOthers(pass: SyncPass, { uuid, isOwnedByCurrentUser }: QCJob): Promise<boolean> {
  if (!isOwnedByCurrentUser) return true;
  const shares = await pass.wait(appData.sharesForUUID({ collection: 'jobs', uuid }));
  return shares.some(({ member }) => normalEmail(member.email) !== normalEmail(CurrentUser.email));
}

/**
 * Asks the cloud every two seconds, without a pass of the sync, what colleagues do in a job: their phones can't tell this
 * one. Gives the function that ends it.
 */
export function withColleagues(job: QCJob, ask: (pass: SyncPass) => Promise<void>): () => void {
  const pass = new SyncPass(true);
  let hasColleagues: boolean | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function askOnce(): Promise<void> {
    hasColleagues ??= await isMeasuredByOthers(pass, job);
    if (hasColleagues) await ask(pass);
  }
  async function repeat(): Promise<void> {
    if (qcSyncEnabled() && appState.current() === 'active') await askOnce().catch(() => {});
    // Without a network the next turn may have more luck.
    pass.isSilent = false;
    if (!pass.isCancelled && pass.isCurrent() && hasColleagues !== false) timer = setTimeout(repeat, pauseMs);
  }
  void repeat();
  return () => {
    pass.isCancelled = true;
    clearTimeout(timer);
  };
}
