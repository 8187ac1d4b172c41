import type { ByteFile, ByteFiles } from './ByteFile';
import { parentFolder } from './plainPath';

declare global {
  interface FileSystemFileHandle {
    /** In workers only. */
    createSyncAccessHandle(): Promise<{
      getSize(): number;
      read(buffer: Uint8Array, options: { at: number }): number;
      write(buffer: Uint8Array, options: { at: number }): number;
      truncate(size: number): void;
      close(): void;
    }>;
  }
}

/** The browser's private file system; only a worker can read and write it without copying whole files. */
const root = async () =>
  (await navigator.storage.getDirectory()).getDirectoryHandle('files', { create: true });

const segments = (path: string) => path.split('/').filter(Boolean);

export async function findFolder(path: string, create = false): Promise<FileSystemDirectoryHandle> {
  let folder = await root();
  for (const name of segments(path)) folder = await folder.getDirectoryHandle(name, { create });
  return folder;
}

export async function findFile(path: string, create = false): Promise<FileSystemFileHandle> {
  const folder = await findFolder(parentFolder(path), create);
  return folder.getFileHandle(segments(path).at(-1) ?? '', { create });
}

async function byteFile(handle: FileSystemFileHandle): Promise<ByteFile & { truncate(): void }> {
  const access = await handle.createSyncAccessHandle();
  let end = access.getSize();
  return {
    get size() {
      return end;
    },
    read(offset, length) {
      const bytes = new Uint8Array(length);
      return bytes.subarray(0, access.read(bytes, { at: offset }));
    },
    append(bytes) {
      end += access.write(bytes, { at: end });
    },
    truncate() {
      access.truncate(0);
      end = 0;
    },
    close: () => access.close(),
  };
}

export const opfsByteFiles: ByteFiles = {
  open: async (path) => byteFile(await findFile(path)),
  async create(path) {
    const file = await byteFile(await findFile(path, true));
    file.truncate();
    return file;
  },
};

let appended: { path: string; file: ByteFile } | undefined;

/** Lets go of the file that was written to last; until then nobody else can open it. */
export function releaseAppended(): void {
  appended?.file.close();
  appended = undefined;
}

/** Exports write line by line, and opening a file takes far longer than writing a line: it stays open. */
export async function appendToFile(path: string, bytes: Uint8Array): Promise<void> {
  if (appended?.path !== path) {
    releaseAppended();
    appended = { path, file: await byteFile(await findFile(path, true)) };
  }
  appended.file.append(bytes);
}

/** A file or a folder with all it holds. */
export async function removeEntry(path: string): Promise<void> {
  const folder = await findFolder(parentFolder(path));
  await folder.removeEntry(segments(path).at(-1) ?? '', { recursive: true });
}
