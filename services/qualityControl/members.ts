/*
 * Keeps the entries that give people access to documents, and decides who may change them. The
 * rights come from the conditions in access.ts, which are built into the SQL here. Nothing in this
 * code deletes an entry: taking access away sets `revoked_at`, and giving it again clears that.
 * Both times matter elsewhere: `given_at` can move a job's time in the manifest, and `revoked_at`
 * tells saveJobDocuments.ts how long ago somebody left.
 */
import { asEmail, findAccount } from '../accounts/accounts';
import { asList, asObject, asText, optional } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import { takeStamp } from '../store/clock';
import { joinConditions } from '../store/documentQuery';
import type { ServiceDatabase } from '../store/openDatabase';
import { jobCollections, near, ownedBy, readableBy } from './access';

interface EntryRow {
  document_id: string;
  email: string;
  role: string;
  status: string;
}

type Ownership = 'own' | 'of others' | 'unknown';

/**
 * The ownership test stands in the SELECT list and not in the WHERE clause, so that a document of
 * somebody else can be told from one that isn't stored. Its values come first because the
 * placeholders are filled in order.
 */
function ownershipOf(database: ServiceDatabase, collection: string, id: string, email: string): Ownership {
  const { sql, values } = ownedBy(email);
  const found = database.get<{ is_own: number }>(
    `SELECT ${sql} AS is_own FROM documents WHERE collection = ? AND id = ?`,
    ...values,
    collection,
    id,
  );
  if (!found) return 'unknown';
  return found.is_own ? 'own' : 'of others';
}

/** People answer their invitations themselves, once it is known that the address is theirs. */
const isOwnEntry = (database: ServiceDatabase, member: string | null, account: string): boolean =>
  member === account && findAccount(database, account)?.profile.is_email_verified === true;

/** All entries of the documents in a collection that the account may read. */
export function listMembers(database: ServiceDatabase, collection: string, account: string) {
  // `near` only narrows the search; `readableBy` decides.
  const { sql, values } = joinConditions([near(collection, account), readableBy(account)]);
  return database
    .all<EntryRow>(
      `SELECT document_id, email, role, status FROM members
       WHERE collection = ? AND revoked_at IS NULL AND document_id IN (SELECT id FROM documents WHERE ${sql})
       ORDER BY document_id, email, role`,
      collection,
      ...values,
    )
    .map(({ document_id, ...member }) => ({ uuid: document_id, member }));
}

/** Gives people access. One person may hold several roles, each as an entry of its own. */
export function addMembers(
  database: ServiceDatabase,
  collection: string,
  account: string,
  body: unknown,
): void {
  const entries = asList(asObject(body).docs).map(asObject);
  const stamp = takeStamp(database);
  for (const { uuid, email, role } of entries) {
    const id = asText(uuid);
    const ownership = ownershipOf(database, collection, id, account);
    // The app uploads the document later and tries again.
    if (ownership === 'unknown') throw new ServiceError('qi-not-found');
    if (ownership !== 'own') throw new ServiceError('qi-forbidden');
    // A revoked entry comes back with a new status and time, while one in force is left alone:
    // inviting somebody again doesn't turn `accepted` back into `pending`. A pending entry already
    // gives access, as the conditions in access.ts don't look at the status.
    database.run(
      `INSERT INTO members (collection, document_id, email, role, status, given_at) VALUES (?, ?, ?, ?, ?, ?)
       ON CONFLICT DO UPDATE SET status = excluded.status, given_at = excluded.given_at, revoked_at = NULL
         WHERE revoked_at IS NOT NULL`,
      collection,
      id,
      asEmail(email),
      asText(role),
      role === 'owner' ? 'accepted' : 'pending',
      stamp,
    );
  }
}

/** Takes access away: from one person, or from everybody when the request names nobody. */
export function revokeMembers(
  database: ServiceDatabase,
  collection: string,
  account: string,
  body: unknown,
): void {
  const { uuids, email, ignore_collection } = asObject(body);
  // Null stands for everybody: `ifnull(?, email)` then compares each address with itself.
  const member = optional(email, asEmail) ?? null;
  const collections = ignore_collection === true ? jobCollections : [collection];
  const isOwn = isOwnEntry(database, member, account);
  const stamp = takeStamp(database);
  for (const id of asList(uuids).map(asText)) {
    for (const name of collections) {
      // `unknown` has to pass: with `ignore_collection` the id of a job is looked for among steps
      // and runs as well, where it needn't exist.
      if (!isOwn && ownershipOf(database, name, id, account) === 'of others') {
        throw new ServiceError('qi-forbidden');
      }
      // Entries that are already revoked keep their time, else repeating the request would restart
      // the ten minutes of `roleChangeMs` in saveJobDocuments.ts.
      database.run(
        `UPDATE members SET revoked_at = ?
         WHERE collection = ? AND document_id = ? AND email = ifnull(?, email) AND revoked_at IS NULL`,
        stamp,
        name,
        id,
        member,
      );
    }
  }
}

/** Notes that an invitation to a job was accepted. */
export function setMemberStatus(database: ServiceDatabase, account: string, body: unknown): void {
  const { uuid, status, email } = asObject(body);
  const id = asText(uuid);
  const member = asEmail(email);
  // Unlike above, a job that isn't stored is refused too, unless people answer for themselves.
  if (!isOwnEntry(database, member, account) && ownershipOf(database, 'jobs', id, account) !== 'own') {
    throw new ServiceError('qi-forbidden');
  }
  database.run(
    "UPDATE members SET status = ? WHERE collection = 'jobs' AND document_id = ? AND email = ?",
    asText(status),
    id,
    member,
  );
}
