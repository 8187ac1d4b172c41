import { answering, NativeObject } from './answering';

/** The phone is fresh: there is no file, and no table has rows. */
class MissingFile extends NativeObject {
  exists = false;
  constructor(readonly uri: string) {
    super();
  }
}

class EmptyStatement extends NativeObject {
  runAsync = async () => ({ changes: 0, lastInsertRowId: 0, firstRowValues: [] });
  getAllAsync = async () => [];
  getColumnNamesAsync = async () => [];
}

class OfflineRequest extends NativeObject {
  async start() {
    throw new Error('The simulated phone is offline.');
  }
}

const folders = {
  bundleDirectory: 'file:///bundle/',
  cacheDirectory: 'file:///caches/',
  documentDirectory: 'file:///documents/',
};

const known: Record<string, object> = {
  ExpoApplication: { applicationId: 'com.example.companion', nativeApplicationVersion: '5.0.0' },
  ExpoFetchModule: { NativeRequest: OfflineRequest },
  ExpoLocalization: { getLocales: () => [{ languageTag: 'en-US' }] },
  ExponentConstants: { manifest: '{}' },
  ExponentFileSystem: folders,
  ExpoSQLite: { NativeStatement: EmptyStatement },
  FileSystem: { ...folders, FileSystemFile: MissingFile, FileSystemDirectory: MissingFile },
};

/** Expo looks for them, but they are no part of this app. */
const absent = ['ExpoGo', 'ExpoUpdates'];

/** The global `expo`, which native code puts there before the app loads. */
export const expo = answering({
  modules: new Proxy<Record<string, object | undefined>>(known, {
    get: (_, name) =>
      typeof name === 'symbol' || absent.includes(name) ? undefined : answering(known[name] ?? {}),
  }),
  getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
});
