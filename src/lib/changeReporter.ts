/** To be called whenever a value may have changed: the listener hears of it only when it has. */
export function changeReporter<Value>(current: () => Value, listener: (value: Value) => void): () => void {
  let last = current();
  return () => {
    const next = current();
    if (next === last) return;
    last = next;
    listener(next);
  };
}
