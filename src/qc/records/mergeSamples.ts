import { type JsonRecord, toList, toRecord, toText } from '@/lib/json';

/** Another version of the app may write the same scan in another way. */
function idOf(scan: unknown): string {
  const { serial, created_at } = toRecord(scan);
  return created_at ? `${toText(serial) ?? ''} ${created_at}` : JSON.stringify(scan);
}

const idsOf = (scans: unknown) => new Set(toList(scans).filter(Boolean).map(idOf));

/** Of scans that only the first of two versions has. */
export const idsGone = (before: unknown, after: unknown): string[] => {
  const left = idsOf(after);
  return [...idsOf(before)].filter((id) => !left.has(id));
};

/** The ids of what was taken away from samples. Nothing where an older version of the app wrote them, which doesn't say it. */
export const undoneOf = ({ scans, undone }: JsonRecord): unknown[] | undefined =>
  undone || !scans ? toList(undone) : undefined;

/** The ids of what was taken away once the samples hold other scans. */
export const undoneWith = ({ scans, undone }: JsonRecord, changed: readonly unknown[]): unknown[] =>
  [...new Set([...toList(undone), ...idsGone(scans, changed)])].sort();

interface MergedSamples {
  scans: readonly unknown[];
  undone: readonly unknown[];
  /** How many new ones of the own had no room beside those of the cloud. */
  surplus: number;
}

/**
 * All that two phones have scanned into a part, but for what either has undone. Scans keep their slots where they can.
 * `base` is what both last had.
 */
export function mergeSamples(
  { base, own, theirs }: { base?: JsonRecord; own: JsonRecord; theirs: JsonRecord },
  room: number,
): MergedSamples {
  const undoneIn = (side: JsonRecord) => undoneOf(side) ?? idsGone(base?.scans, side.scans);
  const undone = new Set([own, theirs].flatMap(undoneIn));
  const [known, inCloud] = [idsOf(base?.scans), idsOf(theirs.scans)];
  const scans = toList(theirs.scans).map((scan) => (scan && !undone.has(idOf(scan)) ? scan : null));
  while (scans.length < room) scans.push(null);
  let surplus = 0;
  for (const [slot, scan] of toList(own.scans).entries()) {
    if (!scan || undone.has(idOf(scan)) || inCloud.has(idOf(scan))) continue;
    const empty = scans[slot] === null ? slot : scans.indexOf(null);
    if (empty >= 0) scans[empty] = scan;
    else if (!known.has(idOf(scan))) surplus++;
  }
  return { scans, undone: [...undone].sort(), surplus };
}
