import { passOnPhotos } from '../store/passOnPhotos';
import type { ServiceSet } from '../store/ServiceSet';
import { deleteUploads } from '../store/uploads';
import { findAccount } from './accounts';

/** Sessions, documents and shares go with the account. */
export function deleteAccount(set: ServiceSet, email: string): void {
  const { database } = set;
  passOnPhotos(database, email);
  deleteUploads(set, email);
  database.transaction(() => {
    // What others share with an address stays for the person behind it when a stranger has signed up with it.
    if (findAccount(database, email)?.profile.is_email_verified) {
      database.run('DELETE FROM members WHERE email = ?', email);
      database.run('DELETE FROM library_members WHERE email = ?', email);
      database.run('DELETE FROM library_groups WHERE owner = ?', email);
    }
    database.run('DELETE FROM accounts WHERE email = ?', email);
    database.run(
      'DELETE FROM members WHERE (collection, document_id) NOT IN (SELECT collection, id FROM documents)',
    );
  });
}
