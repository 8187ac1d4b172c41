/*
 * Gives byte access to files on the phone through Expo's synchronous file handles, with paths
 * turned into addresses first.
 */
import { File } from 'expo-file-system';
import type { ByteFile, ByteFiles } from './ByteFile';
import { fileUri } from './fileUri';

function byteFile(file: File): ByteFile {
  const handle = file.open();
  return {
    get size() {
      return handle.size ?? 0;
    },
    read(offset, length) {
      // Reads start at the handle's own position, so it is set before each one.
      handle.offset = offset;
      return handle.readBytesSync(length);
    },
    append: (bytes) => handle.writeBytesSync(bytes),
    close: () => handle.close(),
  };
}

export const nativeByteFiles: ByteFiles = {
  open: async (path) => byteFile(new File(fileUri(path))),
  async create(path) {
    const file = new File(fileUri(path));
    // An existing file is replaced.
    file.create({ intermediates: true, overwrite: true });
    return byteFile(file);
  },
};
