import { Image } from 'react-native';
import { files } from '@/platform/files';
import { newFileIn } from '@/platform/storage/newFileIn';

export interface OpenPicture {
  /** For picture views, until `close`. */
  uri: string;
  /** In pixels. */
  width: number;
  height: number;
  close(): void;
}

const sizeOf = (uri: string) =>
  new Promise<{ width: number; height: number }>((resolve, reject) => {
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject);
  });

/** A file on the phone or a picture on the web. Fails for what is no picture. */
export async function openPicture(address: string): Promise<OpenPicture> {
  const uri = await files.viewAddress(address);
  const close = () => files.releaseViewAddress(uri);
  try {
    return { uri, ...(await sizeOf(uri)), close };
  } catch (error) {
    close();
    throw error;
  }
}

/** Keeps the picture in a file until `close`: picture views remember each address, and this one would be long. */
export async function openBase64Picture(content: string): Promise<OpenPicture> {
  const path = newFileIn(files.caches, 'png');
  const remove = () => void files.remove(path).catch(() => {});
  try {
    await files.writeBase64(path, content);
    const { close, ...picture } = await openPicture(`file://${path}`);
    return {
      ...picture,
      close() {
        close();
        remove();
      },
    };
  } catch (error) {
    remove();
    throw error;
  }
}
