/** Small texts that outlive a restart. Any call may fail; a full store fails with "ENOSPC" in the message. */
export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
  removeMany(keys: readonly string[]): Promise<void>;
  keys(): Promise<string[]>;
}
