import { groupBy } from '@/lib/groupBy';

/** For each filter key in small letters a filter with the spelling that most values have; of equal ones the first. */
export const usualSpellings = <Filter extends { k: string }>(
  filters: readonly Filter[],
): Map<string, Filter> =>
  new Map(
    [...groupBy(filters, ({ k }) => k.toLowerCase())].map(([key, group]) => {
      const spellings = [...groupBy(group, ({ k }) => k).values()];
      return [key, spellings.reduce((best, next) => (next.length > best.length ? next : best))[0]];
    }),
  );
