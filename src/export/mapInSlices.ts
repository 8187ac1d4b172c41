const sliceSize = 50;

/** `map` for thousands of colours: the page can draw and be used in between. */
export async function mapInSlices<Item, Result>(
  items: readonly Item[],
  map: (item: Item) => Result,
): Promise<Result[]> {
  const results: Result[] = [];
  for (const item of items) {
    results.push(map(item));
    if (results.length % sliceSize === 0) await new Promise((resolve) => setTimeout(resolve, 0));
  }
  return results;
}
