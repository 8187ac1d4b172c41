import { isSameJSON, toRecord } from '@/platform/json';

/** The samples of a part as JSON, with null for an empty slot. */
type Slots = readonly unknown[];

/** Another version of the app may write the same scan in another way. */
function idOf(scan: unknown): string {
  const { serial, created_at } = toRecord(scan);
  return created_at ? `${serial} ${created_at}` : JSON.stringify(scan);
}

const idsOf = (slots: Slots) => new Set(slots.filter(Boolean).map(idOf));

/**
 * What two phones have scanned into one part since they agreed on `base`. What either has undone stays away. When the
 * part has no room for all, those of the cloud stay; `surplus` counts the others. `sent` has gone up from here since.
 */
export function mergeSamples(
  { base, sent, own, theirs }: { base: Slots; sent?: Slots; own: Slots; theirs: Slots },
  room: number,
): { slots: Slots; surplus: number } {
  if (isSameJSON(theirs, base) || (sent && isSameJSON(theirs, sent))) return { slots: own, surplus: 0 };
  const [kept, inCloud] = [idsOf(own), idsOf(theirs)];
  const arrived = [...idsOf(sent ?? [])].filter((id) => inCloud.has(id));
  const known = new Set([...idsOf(base), ...arrived]);
  const isUndone = (scan: unknown) => known.has(idOf(scan)) && !kept.has(idOf(scan));
  const slots: unknown[] = theirs.map((scan) => (scan && !isUndone(scan) ? scan : null));
  const added = own.filter((scan) => scan && !known.has(idOf(scan)) && !inCloud.has(idOf(scan)));
  while (slots.length < room) slots.push(null);
  let surplus = 0;
  for (const scan of added) {
    const empty = slots.indexOf(null);
    if (empty < 0) surplus++;
    else slots[empty] = scan;
  }
  return { slots, surplus };
}
