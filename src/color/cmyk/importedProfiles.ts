/*
 * Brings profiles from the user's device into the profile folder and finds them again after a
 * restart. An import checks the name and size, copies the file under a temporary name, parses it
 * and stores its entry; `writeProfileFile` gives it its final name only after that. The list of
 * imports lives in the key-value storage and the files in the folder, so a later start reads the
 * list and keeps the entries whose file exists.
 */
import { type IccProfile, parseIccProfile } from '@/color-science/icc/iccProfile';
import { toList, toNumber, toRecord, toText } from '@/lib/json';
import { files } from '@/platform/files';
import { keyValue } from '@/platform/keyValue';
import { pickers } from '@/platform/pickers';
import type { PickedDocument } from '@/platform/pickers/types';
import { safeFileName } from '@/platform/storage/safeFileName';
import type { ProfileEntry } from './ProfileEntry';
import { profileFileLabel } from './profileFileLabel';
import { MANIFEST_FILE, profilePath, writeProfileFile } from './profileFolder';
import { readProfileBytesAtPath } from './readProfileBytes';

const storageKey = 'cmyk-imported-profiles';

/** Profiles have a few; a film picked by mistake would fill the memory. */
const largestSize = 32 * 1024 * 1024;

const toEntry = (file: string, bytes: number, iccVersion: string): ProfileEntry => ({
  id: file,
  name: profileFileLabel(file),
  description: 'Imported from your device.',
  group: 'user',
  bytes,
  iccVersion,
  state: 'cached',
});

const parseEntry = (json: unknown): ProfileEntry[] => {
  const { id, bytes, iccVersion } = toRecord(json);
  const file = toText(id);
  // Only these three values are taken from storage; the rest is built anew. An entry without an id
  // is dropped.
  return file ? [toEntry(file, toNumber(bytes) ?? 0, toText(iccVersion) ?? '')] : [];
};

async function readStoredEntries(): Promise<ProfileEntry[]> {
  const text = await keyValue.get(storageKey);
  return text ? toList(JSON.parse(text)).flatMap(parseEntry) : [];
}

async function storeEntry(entry: ProfileEntry): Promise<void> {
  // Keyed by id, so importing the same name again replaces its entry and keeps its place.
  const entries = new Map((await readStoredEntries()).map((stored) => [stored.id, stored]));
  entries.set(entry.id, entry);
  await keyValue.set(storageKey, JSON.stringify([...entries.values()]));
}

/** The profiles of earlier imports that are still there. */
export async function findImportedProfiles(): Promise<ProfileEntry[]> {
  const entries = await readStoredEntries();
  const areThere = await Promise.all(entries.map(({ id }) => files.exists(profilePath(id))));
  return entries.filter((_, index) => areThere[index]);
}

function fileNameOf({ name }: PickedDocument): string {
  if (!name) return `imported-${Date.now()}.icc`;
  // Cuts after the last separator of either kind. Without one both searches give -1, and the slice
  // from 0 keeps the whole name.
  const file = name.slice(1 + Math.max(name.lastIndexOf('/'), name.lastIndexOf('\\')));
  if (['', '.', '..', MANIFEST_FILE].includes(file)) throw new Error(`A profile can't be called "${name}"`);
  return safeFileName(file);
}

/** Lets the user pick a profile and keeps it; nothing when none was picked. Any other file changes nothing. */
export async function importProfileFile(): Promise<{ entry: ProfileEntry; parsed: IccProfile } | undefined> {
  const [document] = (await pickers.pickDocuments({ multiple: false })) ?? [];
  if (!document) return undefined;
  const file = fileNameOf(document);
  // Checked before the file is copied or read into memory.
  if ((await files.size(document.uri)) > largestSize) throw new Error(`${file} is too large for a profile`);

  return writeProfileFile(file, async (path) => {
    await files.copy(document.uri, path);
    const bytes = await readProfileBytesAtPath(path);
    // Throws for what is no profile, before the entry is stored or a file of the same name is
    // replaced.
    const parsed = parseIccProfile(bytes);
    const entry = toEntry(file, bytes.length, String(parsed.majorVersion));
    // If the app ends before the file is moved, `findImportedProfiles` leaves out an entry that
    // has no file.
    await storeEntry(entry);
    return { entry, parsed };
  });
}
