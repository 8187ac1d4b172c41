import { createTurns } from '@/lib/turns';
import { append, createShareFile, share } from './exportFiles';

const inTurn = createTurns();

/** What Android is told of each kind of file. */
const mimeTypes = { csv: 'text/csv', cxf: 'text/csv', json: 'application/json', qtx: 'text/csv' };

export interface ExportedFile {
  /** What the file holds; without it the file gets a random name. */
  name?: string;
  /** Without a dot. */
  extension: keyof typeof mimeTypes;
  write(append: (text: string) => Promise<void>): Promise<void>;
}

/**
 * Writes a file and shares it. Two exports of the same name and day write to one path, so a file is handed over before
 * the next takes its place. A failed export ends in silence.
 */
export const exportFile = ({ name, extension, write }: ExportedFile): Promise<void> =>
  inTurn(async () => {
    const path = await createShareFile(extension, name);
    await write((text) => append(path, text));
    await share(path, mimeTypes[extension], extension === 'json' ? 'json-diagnostics' : 'inspections');
  }).catch(() => {});
