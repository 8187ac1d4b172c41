import { translate } from '@/i18n/translate';
import { files } from '@/platform/files';
import { host } from '@/platform/host';
import { getDeviceInfo } from '@/platform/ids/installId';
import { shortId } from '@/platform/ids/shortId';
import { nativeModules } from '@/platform/nativeModules';
import { share as shareSheet } from '@/platform/share';
import { safeFileName } from '@/platform/storage/safeFileName';

/** Holds only files made for sharing; emptied at every start. */
export const EXPORTS_DIRECTORY = `${files.documents}/exports`;

const maxNameLength = 60;

function cleanName(name: string): string {
  const allowed = name
    .replace(/[\\/:*?"<>|]/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();
  return [...allowed].slice(0, maxNameLength).join('').trim();
}

function localDate(): string {
  const now = new Date();
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  return `${now.getFullYear()}-${twoDigits(now.getMonth() + 1)}-${twoDigits(now.getDate())}`;
}

/** `extension` comes without a dot. */
export function exportFilePath(extension: string, name = ''): string {
  const cleaned = cleanName(name);
  const file = cleaned ? safeFileName(`${cleaned} ${localDate()}`) : shortId();
  return `${EXPORTS_DIRECTORY}/${file}.${extension}`;
}

/** Makes room for a new file and gives its path. */
export async function createShareFile(extension: string, name?: string): Promise<string> {
  const path = exportFilePath(extension, name);
  await deleteFile(path);
  await files.makeFolder(EXPORTS_DIRECTORY);
  return path;
}

export const append = (path: string, text: string): Promise<void> => files.appendText(path, text);

/** Tells whether a file was deleted. */
export async function deleteFile(path: string): Promise<boolean> {
  try {
    if (!(await files.exists(path))) return false;
    await files.remove(path);
    return true;
  } catch {
    return false;
  }
}

/** `shareType` says what kind of export it is, such as "inspections". */
export async function share(path: string, mimeType: string, shareType: string): Promise<void> {
  if (host.os === 'ios') return shareSheet.file({ url: `file://${path}` });
  // Android's chooser tells nobody how it ended.
  nativeModules.IntentLauncher?.share({
    share_type: shareType,
    file_path: path,
    dialog_text: translate('palettes:share_dialog'),
    mime_type: mimeType,
  }).catch(() => {});
}

/** Empties a folder as far as it can. */
export async function cleanDir(folder: string): Promise<void> {
  const names = await files.list(folder).catch(() => []);
  await Promise.allSettled(names.map((name) => files.remove(`${folder}/${name}`)));
}

export const cleanExportsDir = (): Promise<void> => cleanDir(EXPORTS_DIRECTORY);

export const exportFiles = {
  exportFilePath,
  createShareFile,
  append,
  deleteFile,
  share,
  cleanDir,
  cleanExportsDir,
  getDeviceInfo,
};
