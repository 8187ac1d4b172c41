import type { ServiceSet } from '../store/ServiceSet';
import { deleteUploads } from '../store/uploads';

/** Sessions, documents and shares go with the account. */
export function deleteAccount(set: ServiceSet, email: string): void {
  const { database } = set;
  deleteUploads(set, email);
  database.transaction(() => {
    database.run('DELETE FROM members WHERE email = ?', email);
    database.run('DELETE FROM library_members WHERE email = ?', email);
    database.run('DELETE FROM library_groups WHERE owner = ?', email);
    database.run('DELETE FROM accounts WHERE email = ?', email);
    database.run(
      'DELETE FROM members WHERE (collection, document_id) NOT IN (SELECT collection, id FROM documents)',
    );
  });
}
