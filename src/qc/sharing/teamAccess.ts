import { cas } from '@/account/cas';
import { dataStoreEventEmitter } from '@/datastore/events';
import { TEAM_ACCESS_QUEUE_TABLE } from '@/datastore/qcTables/QCTable';
import { appData } from '@/datastore/sync/appData/appData';
import { toNumber, toText } from '@/lib/json';
import type { SqlRow } from '@/platform/database/types';
import { settings } from '@/platform/settings';
import { AccountWork, normalEmail } from '../AccountWork';
import { ensureShares } from './ensureShares';
import { RetryQueue } from './RetryQueue';

/** The wish to give somebody access to a job. */
export interface JobTeamAccess {
  jobUUID: string;
  email: string;
  sharerEmail: string;
  /** Such as "member". */
  role: string;
  status: 'pending' | 'accepted';
  /** HTML. Without it nobody is told by mail. */
  emailBody?: string | null;
}

export interface PendingTeamAccess extends JobTeamAccess {
  createdAt: number;
  /** Attempts that have failed. */
  retryCount: number;
  lastAttemptAt: number;
}

const toPending = (row: SqlRow): PendingTeamAccess => ({
  jobUUID: String(row.jobUUID),
  email: String(row.email),
  sharerEmail: String(row.sharerEmail),
  role: String(row.role),
  status: row.status === 'accepted' ? 'accepted' : 'pending',
  emailBody: toText(row.emailBody) ?? null,
  createdAt: toNumber(row.createdAt) ?? 0,
  retryCount: toNumber(row.retryCount) ?? 0,
  lastAttemptAt: toNumber(row.lastAttemptAt) ?? 0,
});

/** Each step looks first at what the service has, so that an attempt may begin anew after any failure. */
async function applyAccess(row: SqlRow, work: AccountWork): Promise<void> {
  const { jobUUID: uuid, email, sharerEmail, role, status, emailBody } = toPending(row);
  const job = { collection: 'jobs', uuid };
  const shares = await work.step(() => appData.sharesForUUID(job));
  const sharesOf = (address: string) =>
    shares.flatMap(({ member }) => (normalEmail(member.email) === address ? member : []));

  // Whoever isn't allowed to become an owner keeps the role that they have.
  if (!sharesOf(sharerEmail).some((member) => member.role === 'owner')) {
    await work.step(() => appData.shareGenericDocument({ ...job, email: sharerEmail, role: 'owner' }));
  }
  const [invitee] = sharesOf(email);
  if (invitee?.role !== role) {
    if (invitee) await work.step(() => appData.revokeGenericDocumentAccess({ ...job, email }));
    await work.step(() => appData.shareGenericDocument({ ...job, email, role }));
  } else if (status === 'accepted' && invitee.status !== status) {
    await work.step(() => appData.updateShareStatus({ uuid, email, status }));
  }
  await ensureShares(uuid, work, { asksForAll: true });
  if (!emailBody) return;
  const { from } = settings.jobAccessMail;
  const subject = 'Access Granted to QC Job';
  await work.step(() => cas.sendEmail({ from, to: email, subject, body: emailBody }));
}

const queue = new RetryQueue(
  TEAM_ACCESS_QUEUE_TABLE,
  ['jobUUID', 'email'],
  applyAccess,
  ({ sharerEmail }, work) => sharerEmail === work.email,
);

/** Who is invited already stays so, in the first role. Fails when it can't be stored. */
export async function enqueueJobTeamAccess(wanted: JobTeamAccess): Promise<void> {
  const { email, sharerEmail, emailBody = null, ...access } = wanted;
  await queue.add({ ...access, email: normalEmail(email), sharerEmail: normalEmail(sharerEmail), emailBody });
  dataStoreEventEmitter.emit('qc_changed', []);
}

export const drainJobTeamAccessQueue = (): Promise<void> => queue.drain();
export const hasPendingJobTeamAccess = (): Promise<boolean> => queue.hasRows();
export const hasDueJobTeamAccess = (): Promise<boolean> => queue.hasDue();

/** Whom the service doesn't know as members yet, in the order of their invitations. */
export async function getPendingJobTeamAccess(
  jobUUID: string,
  sharerEmail: string,
): Promise<PendingTeamAccess[]> {
  const sql = `SELECT * FROM ${TEAM_ACCESS_QUEUE_TABLE} WHERE jobUUID = ? AND sharerEmail = ? ORDER BY createdAt`;
  const found = await new AccountWork().store.db
    ?.run(sql, [jobUUID, normalEmail(sharerEmail)])
    .catch(() => undefined);
  return (found?.rows ?? []).map(toPending);
}

/** Takes back what isn't carried out yet: for one person, or for all when nobody is named. */
export async function forgetJobTeamAccess(work: AccountWork, jobUUID: string, email?: string): Promise<void> {
  await work.store.db?.run(
    `DELETE FROM ${TEAM_ACCESS_QUEUE_TABLE} WHERE jobUUID = ? AND email = coalesce(?, email)`,
    [jobUUID, email === undefined ? null : normalEmail(email)],
  );
}
