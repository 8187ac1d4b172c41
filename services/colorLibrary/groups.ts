/*
 * Tells who belongs to a group and describes groups to their members. Both listGroups and
 * findGroup admit an account only by a member row that meets the condition in counts, then pass
 * the group's row to toAnswer, which looks up its products and members with queries of its own.
 * Times are stored as numbers and leave as ISO texts.
 */
import { isProven } from '../accounts/accounts';
import { ServiceError } from '../server/ServiceError';
import type { ServiceDatabase } from '../store/openDatabase';

interface GroupRow {
  id: string;
  name: string;
  created_at: number;
  updated_at: number;
}

/** In which part an account belongs to a group. */
const conditions = {
  is_owner: 'owner = email',
  is_contributor: 'owner != email',
};

export type GroupPart = keyof typeof conditions;

/**
 * The condition of a part is put into the SQL of listGroups as it is, so a text from a request has
 * to pass here first. Object.hasOwn also turns down inherited names such as "toString".
 */
export const isGroupPart = (text: string): text is GroupPart => Object.hasOwn(conditions, text);

/**
 * A piece of SQL for the member's address. The column carries its table's name because the text
 * serves in two different queries.
 */
const counts = isProven('library_members.email');

/**
 * membersOf does without the condition in counts, so a group may list an address for which this is
 * false.
 */
export const isMember = (database: ServiceDatabase, groupId: string, email: string): boolean =>
  database.get(
    `SELECT 1 FROM library_members WHERE group_id = ? AND email = ? AND ${counts}`,
    groupId,
    email,
  ) !== undefined;

/** Its owner first. */
export const membersOf = (database: ServiceDatabase, groupId: string): string[] =>
  database
    .all<{ email: string }>(
      `SELECT email FROM library_members JOIN library_groups ON id = group_id
       WHERE group_id = ? ORDER BY email != owner, email`,
      groupId,
    )
    .map(({ email }) => email);

function toAnswer(database: ServiceDatabase, { id, name, created_at, updated_at }: GroupRow) {
  const products = database.get<{ count: number }>(
    'SELECT count(*) AS count FROM library_products WHERE group_id = ? AND is_deleted = 0',
    id,
  );
  // Deletion sets updated_at, so the ids come in the order of removal; products removed in one
  // step share a time and are ordered by id.
  const deleted = database.all<{ id: string }>(
    'SELECT id FROM library_products WHERE group_id = ? AND is_deleted = 1 ORDER BY updated_at, id',
    id,
  );
  return {
    dbid: id,
    name,
    vendor: 'Example Coatings',
    category: 'Paint',
    product_count: products?.count,
    created_at: new Date(created_at).toISOString(),
    updated_at: new Date(updated_at).toISOString(),
    deleted_product_ids: deleted.map((product) => product.id),
    permissions: membersOf(database, id).map((email) => ({ email })),
  };
}

/**
 * The id as second key gives groups with equal times a fixed order, without which a group could
 * appear on two pages or on none. A from of 20 with a size of 10 gives the 21st to the 30th.
 */
export const listGroups = (
  database: ServiceDatabase,
  email: string,
  part: GroupPart,
  { from, size }: { from: number; size: number },
) =>
  database
    .all<GroupRow>(
      `SELECT library_groups.* FROM library_groups JOIN library_members ON group_id = id
       WHERE email = ? AND ${counts} AND ${conditions[part]} ORDER BY updated_at, id LIMIT ? OFFSET ?`,
      email,
      size,
      from,
    )
    .map((row) => toAnswer(database, row));

/** Only for members. */
export function findGroup(database: ServiceDatabase, id: string, email: string) {
  const row = database.get<GroupRow>('SELECT * FROM library_groups WHERE id = ?', id);
  // A missing group and one of other people end in the same error, so the answer doesn't tell an
  // outsider that the group exists.
  if (!row || !isMember(database, id, email)) throw new ServiceError('qi-not-found');
  return toAnswer(database, row);
}
