import { isSameJSON, type JsonRecord, toRecord } from '@/lib/json';

/** A record in the form of the cloud, as two sides have it. */
export interface Versions {
  /** What both had when they last agreed. When that isn't known, whatever isn't empty counts as changed. */
  base?: JsonRecord;
  /** What has gone up from here since. Whether others have seen it isn't known. */
  sent?: JsonRecord;
  own: JsonRecord;
  theirs: JsonRecord;
  isOwnLater: boolean;
  /** Whether `sent` is later than `theirs`. It counts for fields that were left alone since then. */
  isSentLater?: boolean;
}

export interface MergeRules {
  /** Fields that have a meaning only beside each other, so that they come from one side. */
  together?: readonly (readonly string[])[];
  /** Fields that come from one side, too: from whoever is first in the cloud. */
  first?: readonly (readonly string[])[];
  /** Fields that hold further fields, also within one another. */
  nested?: readonly string[];
}

const pick = (record: JsonRecord, names: readonly string[]) => names.map((name) => record[name]);

/** What one side alone has changed stays; of a field that both have changed, the later edit. */
export function mergeFields(versions: Versions, rules: MergeRules = {}): JsonRecord {
  const { base, sent, own, theirs, isOwnLater, isSentLater } = versions;
  const { together = [], first = [], nested = [] } = rules;
  const grouped = new Set([...together.flat(), ...first.flat(), ...nested]);
  const single = Object.keys({ ...theirs, ...own }).filter((name) => !grouped.has(name));

  const merged: Record<string, unknown> = {};
  for (const names of [...together, ...first, ...single.map((name) => [name])]) {
    const wasSent = (side: JsonRecord) => sent && isSameJSON(pick(side, names), pick(sent, names));
    const known = wasSent(theirs) ? sent : base;
    const hasChanged = (side: JsonRecord) =>
      known ? !isSameJSON(pick(side, names), pick(known, names)) : pick(side, names).some(Boolean);
    const isLater = !first.includes(names) && (wasSent(own) ? isSentLater : isOwnLater);
    const isOwn = hasChanged(own) && (isLater || !hasChanged(theirs));
    for (const name of names) merged[name] = (isOwn ? own : theirs)[name];
  }
  for (const name of nested.filter((each) => own[each] || theirs[each])) {
    const inner = {
      base: base && toRecord(base[name]),
      sent: sent && toRecord(sent[name]),
      own: toRecord(own[name]),
      theirs: toRecord(theirs[name]),
    };
    merged[name] = mergeFields({ ...inner, isOwnLater, isSentLater }, { nested });
  }
  return merged;
}
