/** An open file; on every platform its bytes are read and written at once, without a promise. */
export interface ByteFile {
  readonly size: number;
  read(offset: number, length: number): Uint8Array;
  append(bytes: Uint8Array): void;
  close(): void;
}

/** A file that is being written. */
export interface NewFile {
  append(bytes: Uint8Array): void;
  /** Fails when something could not be written. */
  close(): void | Promise<void>;
}

export interface ByteFiles {
  open(path: string): Promise<ByteFile>;
  /** An empty file, with the folders above it. */
  create(path: string): Promise<ByteFile>;
}
