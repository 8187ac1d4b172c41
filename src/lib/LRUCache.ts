/** Keeps the entries that were used last. */
export class LRUCache<Key, Value> {
  /** From the least to the most recently used. */
  private readonly entries = new Map<Key, Value>();

  constructor(readonly maxSize: number) {}

  get(key: Key): Value | undefined {
    const value = this.entries.get(key);
    if (value !== undefined) this.moveToEnd(key, value);
    return value;
  }

  set(key: Key, value: Value): void {
    this.moveToEnd(key, value);
    if (this.entries.size > this.maxSize) this.entries.delete(this.entries.keys().next().value as Key);
  }

  clear(): void {
    this.entries.clear();
  }

  private moveToEnd(key: Key, value: Value): void {
    this.entries.delete(key);
    this.entries.set(key, value);
  }
}
