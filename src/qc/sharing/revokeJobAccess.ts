import { appData } from '@/datastore/sync/appData/appData';
import { AccountWork } from '../AccountWork';
import { qcCollections } from '../store/qcCollections';
import { forgetJobTeamAccess } from './teamAccess';

/** Takes the job from one member, or from everybody when none is named. Do it before the job is deleted. */
export async function revokeJobAccess(jobUUID: string, email?: string): Promise<void> {
  const work = new AccountWork();
  // An invitation that still waits would bring them back. With a job that can't be deleted now, all of them stay.
  const forget = () => work.step(() => forgetJobTeamAccess(work, jobUUID, email));
  if (email) await forget();
  const uuids: string[] = [];
  for (const { table } of Object.values(qcCollections)) {
    const records = await work.store.fetchOwnedRecords(table, jobUUID);
    uuids.push(...records.map(({ uuid }) => uuid));
  }
  if (uuids.length > 0) await work.step(() => appData.bulkRevokeGenericDocumentAccess({ uuids, email }));
  if (!email) await forget();
}
