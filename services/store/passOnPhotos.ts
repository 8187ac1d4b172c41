import type { ServiceDatabase } from './openDatabase';
import { pathOfFile } from './uploads';

interface Copy {
  account: string;
  url: string;
}

/**
 * A folder that was copied from a link shows the photos of whoever shared it. Before that account goes, each photo passes
 * to somebody who still has it in a folder.
 */
export function passOnPhotos(database: ServiceDatabase, email: string): void {
  const photos = database.all<{ id: number; key: string }>(
    'SELECT id, key FROM uploads WHERE account = ?',
    email,
  );
  if (photos.length === 0) return;
  // The order of the tables spares the search all records that are no saved colours.
  const copies = database.all<Copy>(
    `SELECT account, record_json ->> '$.image.url' AS url
     FROM accounts CROSS JOIN documents ON account = email AND collection = 'paletteItems'
     WHERE email <> ? AND is_deleted = 0 AND url LIKE '%/files/%'`,
    email,
  );
  // The services may have had another name when a photo was stored.
  const heirs = new Map(copies.map(({ account, url }) => [url.slice(url.indexOf('/files/')), account]));
  for (const { id, key } of photos) {
    const heir = heirs.get(pathOfFile(key));
    if (heir) database.run('UPDATE uploads SET account = ? WHERE id = ?', heir, id);
  }
}
