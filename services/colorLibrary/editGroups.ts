/*
 * Writes groups of paint products, their members and the products themselves. Whatever changes the
 * products of an existing group runs through changeGroup, which takes one stamp, sets it on the
 * group and hands it to the actual work within the same transaction, so group and products carry
 * the same time. Removed products stay as rows marked is_deleted, which keeps their numbers
 * occupied and lets them be reported as removed.
 */
import { ServiceError } from '../server/ServiceError';
import { takeStamp } from '../store/clock';
import type { ServiceDatabase } from '../store/openDatabase';

/** Numbers of removed products are never given again, as phones remove what has their id. */
function addProducts(database: ServiceDatabase, groupId: string, count: number, stamp: number): void {
  // Counts up from the highest number of the group, deleted products included, or from 1 when it
  // has none. With 12 as the highest and a count of 3 it makes 13, 14 and 15, with ids that end in
  // -00013 to -00015. A count of 0 adds nothing; it must not be negative, as SQLite takes a
  // negative LIMIT for none.
  database.run(
    `WITH RECURSIVE numbers (number) AS (
       SELECT ifnull(max(number), 0) + 1 FROM library_products WHERE group_id = ?
       UNION ALL SELECT number + 1 FROM numbers LIMIT ?)
     INSERT INTO library_products (id, group_id, number, created_at, updated_at)
     SELECT printf('%s-%05d', ?, number), ?, number, ?, ? FROM numbers`,
    groupId,
    count,
    groupId,
    groupId,
    stamp,
    stamp,
  );
}

export interface NewGroup {
  id: string;
  name: string;
  owner: string;
  members: readonly string[];
  /** How many. */
  products: number;
}

export function makeGroup(database: ServiceDatabase, group: NewGroup): void {
  const { id, name, owner, members, products } = group;
  database.transaction(() => {
    const stamp = takeStamp(database);
    // The values go in by position, so their order must stay that of the table's columns.
    database.run('INSERT INTO library_groups VALUES (?, ?, ?, ?, ?)', id, name, owner, stamp, stamp);
    // The owner needs a member row too, since isMember looks only there; the Set keeps it to one
    // row when the members name the owner again.
    for (const email of new Set([owner, ...members])) {
      database.run('INSERT INTO library_members VALUES (?, ?)', id, email);
    }
    addProducts(database, id, products, stamp);
  });
}

/** A change of products, which the group's own time tells of. */
function changeGroup(database: ServiceDatabase, id: string, change: (stamp: number) => void): void {
  database.transaction(() => {
    const stamp = takeStamp(database);
    const changed = database.run('UPDATE library_groups SET updated_at = ? WHERE id = ?', stamp, id);
    // No changed row means that there is no such group, and the work is not begun.
    if (changed === 0) throw new ServiceError('qi-not-found');
    change(stamp);
  });
}

/** Adds new products, or removes the last ones. */
export const resizeGroup = (database: ServiceDatabase, id: string, products: number): void =>
  changeGroup(database, id, (stamp) => {
    // The first live products by number, as many as are wanted. The update and the count below
    // share this text, so both mean the same products.
    const kept =
      'SELECT id FROM library_products WHERE group_id = ? AND is_deleted = 0 ORDER BY number LIMIT ?';
    // With 1, 2, 4 and 5 alive, a size of 3 keeps 1, 2 and 4 and marks 5. A size of 6 marks none,
    // finds 4 left and adds 2, numbered from 6 on.
    database.run(
      `UPDATE library_products SET is_deleted = 1, updated_at = ?
       WHERE group_id = ? AND is_deleted = 0 AND id NOT IN (${kept})`,
      stamp,
      id,
      id,
      products,
    );
    const left = database.all(kept, id, products).length;
    addProducts(database, id, products - left, stamp);
  });

export const deleteGroup = (database: ServiceDatabase, id: string): void =>
  void database.run('DELETE FROM library_groups WHERE id = ?', id);

/** What is stored of a product; its group is where it is shared. */
export function findProduct(database: ServiceDatabase, id: string): { group_id: string } {
  const product = database.get<{ group_id: string }>(
    'SELECT group_id FROM library_products WHERE id = ? AND is_deleted = 0',
    id,
  );
  // A deleted product counts as missing, so it can be neither deleted again nor given colours, and
  // its time stays that of its removal.
  if (!product) throw new ServiceError('qi-not-found');
  return product;
}

export const deleteProduct = (database: ServiceDatabase, id: string): void =>
  changeGroup(database, findProduct(database, id).group_id, (stamp) =>
    database.run('UPDATE library_products SET is_deleted = 1, updated_at = ? WHERE id = ?', stamp, id),
  );

/** The colours of a product, as they came. */
export const setColors = (database: ServiceDatabase, id: string, colors: readonly unknown[]): void =>
  changeGroup(database, findProduct(database, id).group_id, (stamp) =>
    database.run(
      'UPDATE library_products SET colors_json = ?, updated_at = ? WHERE id = ?',
      JSON.stringify(colors),
      stamp,
      id,
    ),
  );
