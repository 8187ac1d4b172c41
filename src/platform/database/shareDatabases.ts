/*
 * Counts the users of each database file, opens it for the first and closes it after the last.
 * Opening and closing take turns per file, so neither meets the other half done.
 */
import { createTurns } from '@/lib/turns';
import { files } from '../files';
import { joinPath, plainPath } from '../storage/plainPath';
import { safeFileName } from '../storage/safeFileName';
import type { Database, DatabaseStorage } from './types';

/** Gives everybody who opens a file the same connection: two would refuse each other's transactions. */
export function shareDatabases(openFile: (path: string) => Promise<Database>): DatabaseStorage {
  const newFile = () => ({
    inTurn: createTurns(),
    userCount: 0,
    database: undefined as Database | undefined,
  });
  const sharedFiles = new Map<string, ReturnType<typeof newFile>>();

  const openPath = async (address: string): Promise<Database> => {
    const path = plainPath(address);
    const file = sharedFiles.get(path) ?? newFile();
    // Stored before anything is awaited, so that two who open a path at once meet in the same
    // entry.
    sharedFiles.set(path, file);
    const database = await file.inTurn(async () => {
      file.database ??= await openFile(path);
      file.userCount += 1;
      return file.database;
    });

    let isOpen = true;
    const close = async () => {
      // A second close by the same user must not count, or it would take the connection from
      // another.
      if (!isOpen) return;
      isOpen = false;
      file.userCount -= 1;
      if (file.userCount > 0) return;
      file.database = undefined;
      await database.close();
    };
    return { ...database, close: () => file.inTurn(close) };
  };
  return { open: (name) => openPath(joinPath(files.documents, safeFileName(name))), openPath };
}
