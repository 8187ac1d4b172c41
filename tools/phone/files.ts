import {
  closeSync,
  existsSync,
  fstatSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  readSync,
  rmSync,
  statSync,
  writeFileSync,
  writeSync,
} from 'node:fs';
import { cp, readFile, rename, writeFile } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

interface CreateOptions {
  intermediates?: boolean;
  overwrite?: boolean;
  idempotent?: boolean;
}

interface WriteOptions {
  append?: boolean;
  encoding?: 'utf8' | 'base64';
}

const statOf = (path: string) => statSync(path, { throwIfNoEntry: false });
const toNodeOptions = ({ append, encoding }: WriteOptions) => ({ encoding, flag: append ? 'a' : 'w' });

/** Reads and writes where the last call ended, or where `offset` was set to. */
class FileHandle {
  offset = 0;
  private readonly file: number;

  constructor(path: string) {
    this.file = openSync(path, 'r+');
  }

  get size() {
    return fstatSync(this.file).size;
  }

  readBytesSync(length: number) {
    const bytes = new Uint8Array(Math.max(0, Math.min(length, this.size - this.offset)));
    this.offset += readSync(this.file, bytes, 0, bytes.length, this.offset);
    return bytes;
  }

  writeBytesSync(bytes: Uint8Array) {
    this.offset += writeSync(this.file, bytes, 0, bytes.length, this.offset);
  }

  close() {
    closeSync(this.file);
  }
}

abstract class Entry {
  protected path: string;

  constructor(uri: string) {
    this.path = fileURLToPath(uri);
  }

  get uri() {
    return pathToFileURL(this.path).href;
  }

  validatePath() {}

  delete() {
    rmSync(this.path, { recursive: true });
  }

  async copy(to: Entry, { overwrite = false } = {}) {
    await cp(this.path, this.placeIn(to, overwrite), { recursive: true });
  }

  async move(to: Entry, { overwrite = false } = {}) {
    const place = this.placeIn(to, overwrite);
    await rename(this.path, place);
    this.path = place;
  }

  /** Within a folder that is there, else the very path. */
  private placeIn(to: Entry, overwrite: boolean): string {
    if (this instanceof Folder && to instanceof File) throw new Error('A folder cannot become a file');
    const place = to instanceof Folder && to.exists ? join(to.path, basename(this.path)) : to.path;
    if (existsSync(place)) {
      if (!overwrite) throw new Error(`${place} already exists`);
      rmSync(place, { recursive: true });
    }
    return place;
  }
}

class File extends Entry {
  get exists() {
    return statOf(this.path)?.isFile() ?? false;
  }

  get size() {
    return statOf(this.path)?.size ?? 0;
  }

  get lastModified() {
    return statOf(this.path)?.mtimeMs ?? null;
  }

  create({ intermediates, overwrite }: CreateOptions = {}) {
    if (intermediates) mkdirSync(dirname(this.path), { recursive: true });
    writeFileSync(this.path, '', { flag: overwrite ? 'w' : 'wx' });
  }

  open() {
    return new FileHandle(this.path);
  }

  textSync() {
    return readFileSync(this.path, 'utf8');
  }

  text() {
    return readFile(this.path, 'utf8');
  }

  base64() {
    return readFile(this.path, 'base64');
  }

  async bytes() {
    return new Uint8Array(await readFile(this.path));
  }

  writeSync(content: string | Uint8Array, options: WriteOptions = {}) {
    writeFileSync(this.path, content, toNodeOptions(options));
  }

  write(content: string | Uint8Array, options: WriteOptions = {}) {
    return writeFile(this.path, content, toNodeOptions(options));
  }
}

class Folder extends Entry {
  get exists() {
    return statOf(this.path)?.isDirectory() ?? false;
  }

  create({ intermediates, idempotent }: CreateOptions = {}) {
    if (!(idempotent && this.exists)) mkdirSync(this.path, { recursive: intermediates });
  }

  listAsRecords() {
    return readdirSync(this.path, { withFileTypes: true }).map((entry) => ({
      isDirectory: entry.isDirectory(),
      uri: pathToFileURL(join(this.path, entry.name)).href,
    }));
  }
}

/** The phone's file system. What it doesn't know fails, so that nothing is lost unseen. */
export function createFileSystem(phoneFolder: string) {
  const place = (name: string) => {
    const path = join(phoneFolder, name);
    mkdirSync(path, { recursive: true });
    return `${pathToFileURL(path).href}/`;
  };
  const folders = {
    bundleDirectory: place('bundle'),
    cacheDirectory: place('caches'),
    documentDirectory: place('documents'),
  };
  return { folders, module: { ...folders, FileSystemFile: File, FileSystemDirectory: Folder } };
}
