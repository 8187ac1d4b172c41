import { randomUUID } from 'node:crypto';
import { mkdirSync, renameSync, rmSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from './ServiceSet';

export interface Upload {
  /** Path and name that the file is asked for by. */
  key: string;
  type: string;
  /** Content-Disposition that goes with it. */
  disposition: string | null;
}

interface UploadRow extends Upload {
  id: number;
  account: string;
}

/** Where a file is asked for, below the address of the services. */
export const pathOfFile = (key: string) => `/files/${key.split('/').map(encodeURIComponent).join('/')}`;

/** Files lie under numbers, so no name from a request reaches the file system. */
function placeOf({ folder }: ServiceSet, name: number | string): string {
  const uploads = join(folder, 'uploads');
  mkdirSync(uploads, { recursive: true });
  return join(uploads, String(name));
}

/** Replaces a file of the same account, never that of another. */
export async function keepUpload(
  set: ServiceSet,
  email: string,
  { key, type, disposition }: Upload,
  content: Buffer,
): Promise<void> {
  let file = placeOf(set, `${randomUUID()}.part`);
  try {
    await writeFile(file, content, { flush: true });
    // The rename reaches the disk with the row.
    set.database.transaction(() => {
      const stored = set.database.get<{ id: number }>(
        `INSERT INTO uploads (key, account, type, disposition) VALUES (?, ?, ?, ?)
         ON CONFLICT (key) DO UPDATE SET type = excluded.type, disposition = excluded.disposition
           WHERE account = excluded.account RETURNING id`,
        key,
        email,
        type,
        disposition,
      );
      if (!stored) throw new ServiceError('qi-conflict');
      const place = placeOf(set, stored.id);
      renameSync(file, place);
      file = place;
    });
  } catch (error) {
    // Without a row it would keep the last room of a full disk for ever.
    if (findUpload(set, key)?.file !== file) rmSync(file, { force: true });
    throw error;
  }
}

export function findUpload(set: ServiceSet, key: string): (Upload & { file: string }) | undefined {
  const row = set.database.get<UploadRow>('SELECT * FROM uploads WHERE key = ?', key);
  return row && { ...row, file: placeOf(set, row.id) };
}

export function deleteUploads(set: ServiceSet, email: string): void {
  for (const { id } of set.database.all<UploadRow>('SELECT id FROM uploads WHERE account = ?', email)) {
    rmSync(placeOf(set, id), { force: true });
  }
  set.database.run('DELETE FROM uploads WHERE account = ?', email);
}

/** Also removes the libraries that were made for this set. */
export function removeAllFiles({ folder }: ServiceSet): void {
  for (const name of ['uploads', 'libraries', 'archives']) {
    rmSync(join(folder, name), { recursive: true, force: true });
  }
}
