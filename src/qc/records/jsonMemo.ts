/**
 * What a record works out from its JSON text is expensive, and lists ask for it at every drawing. Each record keeps
 * the latest answer, the very same object, until its text changes.
 */
export function jsonMemo<Item extends object, Value>(
  textOf: (item: Item) => string,
  compute: (item: Item) => Value,
): (item: Item) => Value {
  const latest = new WeakMap<Item, { text: string; value: Value }>();
  return (item) => {
    const text = textOf(item);
    const known = latest.get(item);
    if (known?.text === text) return known.value;
    const value = compute(item);
    latest.set(item, { text, value });
    return value;
  };
}
