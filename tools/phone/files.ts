import {
  closeSync,
  cpSync,
  existsSync,
  fstatSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  readSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
  writeSync,
} from 'node:fs';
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

/** Reads and writes where the last call ended, or where `offset` was set to. */
class Handle {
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

  readBytes = async (length: number) => this.readBytesSync(length);
  writeBytes = async (bytes: Uint8Array) => this.writeBytesSync(bytes);
  close = () => closeSync(this.file);
}

abstract class Entry {
  constructor(public uri: string) {}

  get path() {
    return fileURLToPath(this.uri);
  }

  validatePath() {}

  delete() {
    rmSync(this.path, { recursive: true });
  }

  async copy(to: Entry, { overwrite = false } = {}) {
    cpSync(this.path, this.placeIn(to, overwrite), { recursive: true });
  }

  async move(to: Entry, { overwrite = false } = {}) {
    const place = this.placeIn(to, overwrite);
    renameSync(this.path, place);
    this.uri = pathToFileURL(place).href;
  }

  /** Into a folder that is there, else to the very path. */
  private placeIn(to: Entry, overwrite: boolean): string {
    if (this instanceof Folder && to instanceof File) throw new Error('A folder cannot become a file');
    const place = to instanceof Folder && to.exists ? join(to.path, basename(this.path)) : to.path;
    if (!existsSync(dirname(place))) throw new Error(`There is no folder for ${place}`);
    if (existsSync(place) && !overwrite) throw new Error(`${place} already exists`);
    rmSync(place, { recursive: true, force: true });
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

  create({ intermediates, overwrite }: CreateOptions = {}) {
    if (intermediates) mkdirSync(dirname(this.path), { recursive: true });
    writeFileSync(this.path, '', { flag: overwrite ? 'w' : 'wx' });
  }

  open = () => new Handle(this.path);

  textSync = () => readFileSync(this.path, 'utf8');
  text = async () => this.textSync();
  base64 = async () => readFileSync(this.path, 'base64');
  bytes = async () => new Uint8Array(readFileSync(this.path));

  writeSync(content: string | Uint8Array, { append, encoding }: WriteOptions = {}) {
    writeFileSync(this.path, content, { encoding, flag: append ? 'a' : 'w' });
  }
  write = async (content: string | Uint8Array, options?: WriteOptions) => this.writeSync(content, options);
}

class Folder extends Entry {
  get exists() {
    return statOf(this.path)?.isDirectory() ?? false;
  }

  create({ intermediates, idempotent }: CreateOptions = {}) {
    if (!(idempotent && this.exists)) mkdirSync(this.path, { recursive: intermediates });
  }

  listAsRecords = () =>
    readdirSync(this.path, { withFileTypes: true }).map((entry) => ({
      isDirectory: entry.isDirectory(),
      uri: pathToFileURL(join(this.path, entry.name)).href,
    }));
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
