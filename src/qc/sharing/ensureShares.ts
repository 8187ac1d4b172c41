import { QCTable } from '@/datastore/qcTables/QCTable';
import { appData } from '@/datastore/sync/appData/appData';
import type { DocumentShare } from '@/datastore/sync/appData/qcAnswers';
import { batchesOf } from '@/platform/batchesOf';
import { AccountWork, normalEmail } from '../AccountWork';
import { collectionsBelowJobs, type QCCollection, type RecordBelowJob } from '../store/qcCollections';
import type { OwnedRecord } from '../store/treeOperations';

/** A new run has dozens of records, and its colleagues wait for them. */
const recordsAtOnce = 6;

const owning = ['owner', 'owner-member'];

/** Each address with the roles that it has or should have. */
class Roles extends Map<string, Set<string>> {
  give(email: string, roles: readonly string[]): void {
    const address = normalEmail(email);
    if (address) this.set(address, new Set([...(this.get(address) ?? []), ...roles]));
  }
}

/** The owners of job and record own the record, everybody else has it in their role on the job. */
function expectedRoles(
  record: OwnedRecord,
  jobOwner: string,
  jobShares: readonly DocumentShare[],
  email: string,
) {
  const recordOwner = normalEmail(record.owner) || email;
  const roles = new Roles();
  roles.give(jobOwner, owning);
  if (recordOwner === email) roles.give(email, owning);
  for (const { member } of jobShares) {
    const isOwner = member.role === 'owner' || normalEmail(member.email) === recordOwner;
    roles.give(member.email, isOwner ? owning : [member.role]);
  }
  return roles;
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
    const { items } = await work.step(() => appData.shares({ collection: collection.name }));
    const existing = new Map<string, Roles>();
    for (const { uuid, member } of items) {
      const roles = existing.get(uuid) ?? new Roles();
      roles.give(member.email, [member.role]);
      existing.set(uuid, roles);
    }
    found.push({ collection, records: ownsJob ? records : records.filter(isOwn), existing });
  }

  let failure: unknown;
  for (const { collection, records, existing } of found) {
    const giveMissing = async (record: OwnedRecord) => {
      try {
        let isChanged = false;
        for (const [address, roles] of expectedRoles(record, jobOwner, jobShares, email)) {
          for (const role of roles) {
            if (existing.get(record.uuid)?.get(address)?.has(role)) continue;
            const share = { collection: collection.name, uuid: record.uuid, email: address, role };
            await work.step(() => appData.shareGenericDocument(share));
            isChanged = true;
          }
        }
        if (isChanged && !ownsJob)
          await work.step(() => store.touch({ table: collection.table, uuid: record.uuid }));
      } catch (error) {
        if (!work.isCurrent()) throw error;
        if (isOwn(record)) failure ??= error;
      }
    };
    for (const batch of batchesOf(records, recordsAtOnce)) await Promise.all(batch.map(giveMissing));
  }
  if (failure) throw failure;
}
