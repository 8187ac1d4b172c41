/** The engine of phones doesn't know it. Were it enumerable, `for … in` would find it in every list. */
if (!('toSorted' in Array.prototype)) {
  Object.defineProperty(Array.prototype, 'toSorted', {
    value(this: unknown[], compare?: (one: unknown, other: unknown) => number) {
      return [...this].sort(compare);
    },
    configurable: true,
    writable: true,
  });
}
