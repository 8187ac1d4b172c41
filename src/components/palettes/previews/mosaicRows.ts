const maxItems = 5;

/** Nearly square: as many items in a row as there are rows, the rest in the last. */
export function mosaicRows<Item>(items: readonly Item[]): Item[][] {
  const shown = items.slice(0, maxItems);
  const perRow = Math.ceil(Math.sqrt(shown.length));
  const rows: Item[][] = [];
  for (let at = 0; at < shown.length; at += perRow) rows.push(shown.slice(at, at + perRow));
  return rows;
}
