/*
 * Gives the same byte access under Node, through synchronous calls on a file descriptor.
 */
import { closeSync, fstatSync, mkdirSync, openSync, readSync, writeSync } from 'node:fs';
import { dirname } from 'node:path';
import type { ByteFile, ByteFiles } from './ByteFile';

function byteFile(path: string, flags: string): ByteFile {
  const file = openSync(path, flags);
  return {
    get size() {
      return fstatSync(file).size;
    },
    read(offset, length) {
      const bytes = new Uint8Array(length);
      // Near the end fewer bytes arrive: asking for 100 with 30 left returns 30, without the zeros
      // behind them.
      return bytes.subarray(0, readSync(file, bytes, 0, length, offset));
    },
    append: (bytes) => void writeSync(file, bytes),
    close: () => closeSync(file),
  };
}

export const nodeByteFiles: ByteFiles = {
  open: async (path) => byteFile(path, 'r'),
  async create(path) {
    mkdirSync(dirname(path), { recursive: true });
    // The flag 'w' empties an existing file.
    return byteFile(path, 'w');
  },
};
