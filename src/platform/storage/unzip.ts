/*
 * Unpacks a zip archive without holding it in memory as a whole. The list at the archive's end is
 * read first and gives the sizes, checksums and positions that the rest relies on. All names are
 * checked before the first file is created; then each entry is read in chunks, inflated or passed
 * on as it is, and appended to its target. A failure ends the whole run, and what was written
 * until then stays.
 */
import type { ByteFile, ByteFiles, NewFile } from './ByteFile';
import { crc32 } from './crc32';
import { inflate } from './inflate';
import { joinPath } from './plainPath';
import { safeFileName } from './safeFileName';

const chunkLength = 1 << 20;
const methods = { stored: 0, deflated: 8 };

interface Entry {
  name: string;
  method: number;
  crc: number;
  packedSize: number;
  size: number;
  headerOffset: number;
}

const damaged = (reason: string) => new Error(`The archive is damaged: ${reason}`);

/**
 * A subarray shares its buffer with other bytes, so the view needs the offset and the length too.
 */
const viewOf = (bytes: Uint8Array) => new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);

/** The list of entries at the end of the file (PKWARE APPNOTE 4.3.12 and 4.3.16). */
function readDirectory(archive: ByteFile): Entry[] {
  // The end record has 22 bytes and may be followed by a comment of up to 65,535, so it must begin
  // within this tail.
  const tailStart = Math.max(0, archive.size - 22 - 0xffff);
  const tail = archive.read(tailStart, archive.size - tailStart);
  const tailView = viewOf(tail);
  let end = tail.length - 22;
  // Searches backwards from the last possible place. Without a comment the first try hits; in a
  // file shorter than 22 bytes, end is negative from the start.
  while (end >= 0 && tailView.getUint32(end, true) !== 0x06054b50) end -= 1;
  if (end < 0) throw damaged('its end is missing');

  const count = tailView.getUint16(end + 10, true);
  const directory = archive.read(tailView.getUint32(end + 16, true), tailView.getUint32(end + 12, true));
  const view = viewOf(directory);
  const entries: Entry[] = [];
  for (let at = 0; entries.length < count; ) {
    if (at + 46 > directory.length || view.getUint32(at, true) !== 0x02014b50) {
      throw damaged('its list of files is cut');
    }
    const nameLength = view.getUint16(at + 28, true);
    entries.push({
      name: new TextDecoder().decode(directory.subarray(at + 46, at + 46 + nameLength)),
      method: view.getUint16(at + 10, true),
      crc: view.getUint32(at + 16, true),
      packedSize: view.getUint32(at + 20, true),
      size: view.getUint32(at + 24, true),
      headerOffset: view.getUint32(at + 42, true),
    });
    // Name, extra field and comment vary in length: with the name a.txt and neither of the others,
    // the next entry begins 46 + 5 = 51 bytes further.
    at += 46 + nameLength + view.getUint16(at + 30, true) + view.getUint16(at + 32, true);
  }
  return entries;
}

/** An entry whose name leads out of the folder fails the whole archive. */
function checkName(name: string) {
  if (name.split('/').some((part) => part !== safeFileName(part))) {
    throw new Error(`The archive wants to write outside its folder: ${name}`);
  }
}

async function writeEntry(archive: ByteFile, entry: Entry, target: NewFile, signal?: AbortSignal) {
  const header = viewOf(archive.read(entry.headerOffset, 30));
  if (header.byteLength < 30 || header.getUint32(0, true) !== 0x04034b50) throw damaged(entry.name);
  // The lengths come from this header and not from the list, as the extra field can differ between
  // the two.
  const start = entry.headerOffset + 30 + header.getUint16(26, true) + header.getUint16(28, true);

  let crc = 0;
  let size = 0;
  // Both ways of unpacking write through here. The checks come before append, so a chunk that goes
  // beyond the claimed size isn't written.
  const write = (bytes: Uint8Array) => {
    signal?.throwIfAborted();
    size += bytes.length;
    // A few packed bytes can unpack to more than the phone holds.
    if (size > entry.size) throw damaged(entry.name);
    crc = crc32(bytes, crc);
    target.append(bytes);
  };
  let done = 0;
  const nextChunk = () => {
    if (done >= entry.packedSize) return undefined;
    const chunk = archive.read(start + done, Math.min(chunkLength, entry.packedSize - done));
    // An empty read means that the archive ends too early. Without this check, done would stand
    // still and the loop for stored entries would never end.
    if (chunk.length === 0) throw damaged(entry.name);
    done += chunk.length;
    return chunk;
  };

  if (entry.method === methods.deflated) await inflate(nextChunk, write);
  else if (entry.method === methods.stored) {
    for (let chunk = nextChunk(); chunk; chunk = nextChunk()) write(chunk);
  } else throw damaged(`${entry.name} is packed in an unknown way`);
  // Catches what the check in write lets pass: too few bytes, or the right number with other
  // content.
  if (size !== entry.size || crc !== entry.crc) throw damaged(entry.name);
}

/** Unpacks every file of an archive into a folder, piece by piece. */
export async function unzip(
  files: Pick<ByteFiles, 'open'> & { create(path: string): Promise<NewFile> },
  archivePath: string,
  folder: string,
  signal?: AbortSignal,
): Promise<void> {
  const archive = await files.open(archivePath);
  try {
    // Names that end with a slash are folders and have no content to write.
    const entries = readDirectory(archive).filter(({ name }) => !name.endsWith('/'));
    for (const { name } of entries) checkName(name);
    for (const entry of entries) {
      const target = await files.create(joinPath(folder, entry.name));
      try {
        await writeEntry(archive, entry, target, signal);
      } finally {
        await target.close();
      }
    }
  } finally {
    archive.close();
  }
}
