import { appData } from '@/datastore/sync/appData/appData';
import type { DocumentShare } from '@/datastore/sync/appData/qcAnswers';
import { type AccountWork, normalEmail } from '../AccountWork';
import type { OwnedRecord } from '../store/treeOperations';

const owning = ['owner', 'owner-member'];

/** Each address with the roles that it has or should have. */
export class Roles extends Map<string, Set<string>> {
  give(email: string, roles: readonly string[]): void {
    const address = normalEmail(email);
    if (address) this.set(address, new Set([...(this.get(address) ?? []), ...roles]));
  }
}

/** By the ids of records. */
export type RolesOf = ReadonlyMap<string, Roles>;

/** The owners of job and record own the record, everybody else has it in their role on the job. */
export function expectedRoles(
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

/** Who has which role on the records of a collection. */
export async function fetchRoles(work: AccountWork, collection: string): Promise<RolesOf> {
  const { items } = await work.step(() => appData.shares({ collection }));
  const rolesOf = new Map<string, Roles>();
  for (const { uuid, member } of items) {
    const roles = rolesOf.get(uuid) ?? new Roles();
    roles.give(member.email, [member.role]);
    rolesOf.set(uuid, roles);
  }
  return rolesOf;
}
