import { groupBy } from '@/lib/groupBy';

interface PaintBrowseItem {
  readonly uuid: string;
  vendor(): string | null | undefined;
  brand?(): string | null | undefined;
}

/** A number that looks random, but is the same for the same seed and text. */
export function seededHash(seed: number, text: string): number {
  let hash = seed;
  for (let at = 0; at < text.length; at++) hash = Math.imul(hash ^ text.charCodeAt(at), 16777619);
  hash = Math.imul(hash ^ (hash >>> 16), 2246822507);
  return (hash ^ (hash >>> 13)) >>> 0;
}

const vendorKey = (item: PaintBrowseItem) => (item.vendor() || item.brand?.() || '').trim().toLowerCase();

const bySeed = (seed: number) => (one: string, other: string) =>
  seededHash(seed, one) - seededHash(seed, other) || one.localeCompare(other);

/** The last, the first, the last but one, the second … */
function fromBothEnds<Item>(items: readonly Item[]): Item[] {
  const rest = [...items];
  return items.flatMap((_, place) => (place % 2 === 0 ? rest.pop() : rest.shift()) ?? []);
}

function orderWithin<Item extends PaintBrowseItem>(
  items: readonly Item[],
  seed: number,
  rank?: (item: Item) => number,
): Item[] {
  const ranks = new Map(items.map((item) => [item, rank?.(item) ?? Number.NaN]));
  /** Without a rank an item goes last. */
  const rankOf = (item: Item) => {
    const value = ranks.get(item) ?? Number.NaN;
    return Number.isFinite(value) ? value : Number.POSITIVE_INFINITY;
  };
  const compareSeeded = bySeed(seed);
  const ordered = [...items].sort((one, other) => {
    const [first, second] = [rankOf(one), rankOf(other)];
    return first === second ? compareSeeded(one.uuid, other.uuid) : first - second;
  });
  return rank ? fromBothEnds(ordered) : ordered;
}

/** Deals the products out by vendor, so that none fills the page, in an order that the seed decides. */
export function orderPaintBrowseProducts<Item extends PaintBrowseItem>(
  items: readonly Item[],
  seed: number,
  rank?: (item: Item) => number,
): Item[] {
  const distinct = [...groupBy(items, ({ uuid }) => uuid).values()].map(([first]) => first);
  const vendors = groupBy(distinct, vendorKey);
  const compareSeeded = bySeed(seed);
  const hands = [...vendors]
    .sort(([one], [other]) => compareSeeded(one, other))
    .map(([, hand]) => orderWithin(hand, seed, rank));
  const rounds = Math.max(0, ...hands.map(({ length }) => length));
  return Array.from({ length: rounds }, (_, round) =>
    hands.flatMap((hand) => hand.slice(round, round + 1)),
  ).flat();
}
