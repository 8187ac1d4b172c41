export interface DownloadProgress {
  written: number;
  /** Missing while the server doesn't tell. */
  total?: number;
}

/** The part of a multipart form that holds a file: on phones it is read when the form is sent. */
type FormFile = Blob | { name: string; type: string; size: number; bytes(): Promise<Uint8Array> };

/**
 * Paths are absolute. Records of the app write one local file in four ways: as a plain path, behind "file://",
 * behind "/private" and behind "private://". All are taken.
 */
export interface Files {
  readonly documents: string;
  readonly caches: string;
  readonly pictures: string;
  readonly externalFiles: string;
  exists(path: string): Promise<boolean>;
  /** In bytes. */
  size(path: string): Promise<number>;
  /** Names in a stable order. */
  list(folder: string): Promise<string[]>;
  /** With its parents. */
  makeFolder(path: string): Promise<void>;
  copy(from: string, to: string): Promise<void>;
  move(from: string, to: string): Promise<void>;
  /** A file or a folder with all it holds; a missing one is no failure. */
  remove(path: string): Promise<void>;
  readText(path: string): Promise<string>;
  writeText(path: string, text: string): Promise<void>;
  /** Creates the file; never rewrites what it holds. */
  appendText(path: string, text: string): Promise<void>;
  readBase64(path: string): Promise<string>;
  writeBase64(path: string, content: string): Promise<void>;
  /** Base64 of a file that ships with the app. */
  readAsset(id: string): Promise<string>;
  /** Without the app's headers; progress at most every 100 ms. A stopped or cut download fails. */
  download(
    url: string,
    path: string,
    onProgress?: (progress: DownloadProgress) => void,
    signal?: AbortSignal,
  ): Promise<{ status: number }>;
  /** What a picture view can show, until `releaseViewAddress`. */
  viewAddress(address: string): Promise<string>;
  releaseViewAddress(viewAddress: string): void;
  formFile(address: string, name: string, type: string): Promise<FormFile>;
}
