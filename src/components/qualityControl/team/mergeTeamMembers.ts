import type { DocumentShare } from '@/datastore/sync/appData/qcAnswers';
import { normalEmail } from '@/qc/AccountWork';
import type { PendingTeamAccess } from '@/qc/sharing/teamAccess';

type Invitation = Pick<PendingTeamAccess, 'jobUUID' | 'email' | 'role' | 'status'>;

/** One entry for each person, by address. What the service knows goes before an invitation that still waits. */
export function mergeTeamMembers(
  shares: readonly DocumentShare[],
  invitations: readonly Invitation[],
): DocumentShare[] {
  const waiting = invitations.map(({ jobUUID: uuid, ...member }) => ({ uuid, member }));
  const members = new Map(
    [...waiting, ...shares].map((entry) => [normalEmail(entry.member.email), entry] as const),
  );
  return [...members.values()].sort((a, b) => a.member.email.localeCompare(b.member.email));
}
