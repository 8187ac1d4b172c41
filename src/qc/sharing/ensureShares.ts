import { QCTable } from '@/datastore/qcTables/QCTable';
import { appData } from '@/datastore/sync/appData/appData';
import type { DocumentShare } from '@/datastore/sync/appData/qcAnswers';
import { batchesOf } from '@/lib/batchesOf';
import { AccountWork, normalEmail } from '../AccountWork';
import { collectionsBelowJobs, type QCCollection, type RecordBelowJob } from '../store/qcCollections';
import type { OwnedRecord } from '../store/treeOperations';
import { expectedRoles, fetchRoles, type Roles, type RolesOf } from './roles';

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

/** Whom the job is shared with, as a text that is the same until a member comes, goes or gets another role. */
const textOf = (jobOwner: string, jobShares: readonly DocumentShare[]): string => {
  const members = jobShares.map(({ member }) => `${normalEmail(member.email)}: ${member.role}`);
  return JSON.stringify([jobOwner, ...members.sort()]);
};

/**
 * Gives everybody who has the job also its parts, runs and samples. Members do so for their own records, the job's owner
 * for all. Adds shares only; fails when one is missing that the user could have given. `asksForAll`: the shares that the
 * phone remembers may have been taken away.
 */
export async function ensureShares(
  jobUUID: string,
  work = new AccountWork(),
  { asksForAll = false } = {},
): Promise<void> {
  const { store, email } = work;
  const [job] = email ? await store.fetchOwnedRecords(QCTable.jobs, jobUUID) : [];
  if (!job) return;
  const below: { collection: QCCollection<RecordBelowJob>; records: OwnedRecord[] }[] = [];
  for (const collection of collectionsBelowJobs)
    below.push({ collection, records: await store.fetchOwnedRecords(collection.table, jobUUID) });

  const jobOwner = normalEmail(job.owner);
  const ownsJob = jobOwner === email;
  const jobShares =
    (await work.step(() => appData.sharesForUUID({ collection: 'jobs', uuid: jobUUID }))) ?? [];
  const isMember = jobShares.some(({ member }) => normalEmail(member.email) === email);
  if (jobOwner && !ownsJob && !isMember) {
    const reason = '(access may have been revoked) - will retry';
    throw new Error(`cannot verify membership on shared job ${jobUUID} ${reason}`);
  }

  const members = textOf(jobOwner, jobShares);
  const known = asksForAll ? undefined : await store.fetchSharedRecords(jobUUID, members);
  const shared = new Set(known);
  const isOwn = ({ owner }: OwnedRecord) => !owner || normalEmail(owner) === email;
  /** Nobody has it yet. */
  const isNew = (record: OwnedRecord) => record.isNew || (known !== undefined && isOwn(record));
  let failure: unknown;

  async function share({ name, table }: QCCollection, records: readonly OwnedRecord[], existing?: RolesOf) {
    const shareOne = async (record: OwnedRecord) => {
      const { uuid } = record;
      const expected = expectedRoles(record, jobOwner, jobShares, email);
      try {
        const isChanged = await giveMissing(work, { collection: name, uuid }, expected, existing?.get(uuid));
        if (isChanged && !ownsJob) await work.step(() => store.touch({ table, uuid }));
        shared.add(uuid);
      } catch (error) {
        if (!work.isCurrent()) throw error;
        if (isOwn(record)) failure ??= error;
      }
    };
    for (const batch of batchesOf(records, recordsAtOnce)) await Promise.all(batch.map(shareOne));
  }

  const unshared = below.map(({ collection, records }) => ({
    collection,
    records: records.filter((record) => (ownsJob || isOwn(record)) && !shared.has(record.uuid)),
  }));
  // Colleagues wait for these.
  for (const { collection, records } of unshared) await share(collection, records.filter(isNew));
  for (const { collection, records } of unshared) {
    const others = records.filter((record) => !isNew(record));
    // The answer names the records of all jobs, which can take half a minute.
    if (others.length > 0) await share(collection, others, await fetchRoles(work, collection.name));
  }
  await work.step(() => store.noteSharedRecords(jobUUID, members, shared));
  if (failure) throw failure;
}
