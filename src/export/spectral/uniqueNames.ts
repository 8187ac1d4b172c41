import { shortId } from '@/platform/ids/shortId';

/** Readers tell standards apart by their names: a missing name gets a random one, a repeated one a random end. */
export function uniqueNames(names: readonly (string | undefined)[]): string[] {
  const taken = new Set<string>();
  return names.map((wanted) => {
    let name = wanted || shortId();
    while (taken.has(name)) name += shortId();
    taken.add(name);
    return name;
  });
}
