import { QCTable } from '@/datastore/qcTables/QCTable';
import { appData } from '@/datastore/sync/appData/appData';
import { batchesOf } from '@/platform/batchesOf';
import { AccountWork, normalEmail } from '../AccountWork';
import { collectionsBelowJobs, type QCCollection, type RecordBelowJob } from '../store/qcCollections';
import type { OwnedRecord } from '../store/treeOperations';
import { expectedRoles, fetchRoles, type Roles } from './roles';

/** A new run has dozens of records, and its colleagues wait for them. */
const recordsAtOnce = 6;

/** Answers whether any were missing. */
async function giveMissing(
  work: AccountWork,
  document: { collection: string; uuid: string },
  expected: Roles,
  existing?: Roles,
): Promise<boolean> {
  let isChanged = false;
  for (const [email, roles] of expected) {
    for (const role of roles) {
      if (existing?.get(email)?.has(role)) continue;
      await work.step(() => appData.shareGenericDocument({ ...document, email, role }));
      isChanged = true;
    }
  }
  return isChanged;
}

/**
 * Gives everybody who has the job also its parts, runs and samples. Members do so for their own records, the job's owner
 * for all. Adds shares only; fails when one is missing that the user could have given.
 */
export async function ensureShares(jobUUID: string, work = new AccountWork()): Promise<void> {
  const { store, email } = work;
  const [job] = email ? await store.fetchOwnedRecords(QCTable.jobs, jobUUID) : [];
  if (!job) return;
  const jobOwner = normalEmail(job.owner);
  const ownsJob = jobOwner === email;
  const jobShares =
    (await work.step(() => appData.sharesForUUID({ collection: 'jobs', uuid: jobUUID }))) ?? [];
  const isMember = jobShares.some(({ member }) => normalEmail(member.email) === email);
  if (jobOwner && !ownsJob && !isMember) {
    const reason = '(access may have been revoked) - will retry';
    throw new Error(`cannot verify membership on shared job ${jobUUID} ${reason}`);
  }

  const isOwn = ({ owner }: OwnedRecord) => !owner || normalEmail(owner) === email;
  const found: {
    collection: QCCollection<RecordBelowJob>;
    records: OwnedRecord[];
    existing: Map<string, Roles>;
  }[] = [];
  for (const collection of collectionsBelowJobs) {
    const records = await store.fetchOwnedRecords(collection.table, jobUUID);
    const existing = await fetchRoles(work, collection.name);
    found.push({ collection, records: ownsJob ? records : records.filter(isOwn), existing });
  }

  let failure: unknown;
  for (const { collection, records, existing } of found) {
    const { name, table } = collection;
    const share = async (record: OwnedRecord) => {
      const { uuid } = record;
      const expected = expectedRoles(record, jobOwner, jobShares, email);
      try {
        const isChanged = await giveMissing(work, { collection: name, uuid }, expected, existing.get(uuid));
        if (isChanged && !ownsJob) await work.step(() => store.touch({ table, uuid }));
      } catch (error) {
        if (!work.isCurrent()) throw error;
        if (isOwn(record)) failure ??= error;
      }
    };
    for (const batch of batchesOf(records, recordsAtOnce)) await Promise.all(batch.map(share));
  }
  if (failure) throw failure;
}
