import type { DatabaseTask, SqlConnection } from '@/platform/database.types';
import { distinctHashes, type FilterValue } from './filterCondition';
import { groupBy } from './groupBy';
import type { LibraryFilter } from './library.types';
import { selectRows } from './selectRows';

/**
 * The filters of a library with every combination that occurs. That is enough to narrow any selection, also
 * without the library itself.
 */
export interface FilterIndex {
  has_inspirations: boolean;
  filters: LibraryFilter[];
  /** Places in `filters`. */
  products: number[][];
  inspirations: number[][];
}

/** Never part of a key or value. */
const separator = '\u001f';

export async function readFilterIndex(connection: SqlConnection): Promise<FilterIndex> {
  const filters = await selectRows<LibraryFilter & { hash: string }>(
    connection,
    `${distinctHashes}
     SELECT f.key AS k, f.val AS v, f.key_translated AS kt, f.val_translated AS vt, hashes.hash
     FROM hashes JOIN product_filters f
       ON f.id = (SELECT id FROM product_filters WHERE kv_hash = hashes.hash LIMIT 1)
     ORDER BY f.key, f.val`,
  );
  const placeOf = new Map(filters.map(({ hash }, place) => [hash, place]));
  const combinations = await selectRows<{ is_inspiration: number; hashes: string | null }>(
    connection,
    `SELECT DISTINCT p.is_inspiration, f.hashes FROM products p LEFT JOIN (
       SELECT product_id, group_concat(kv_hash, ?) AS hashes FROM product_filters GROUP BY product_id
     ) f ON f.product_id = p.id`,
    [separator],
  );
  const placesOf = (isInspiration: number) =>
    combinations
      .filter(({ is_inspiration }) => is_inspiration === isInspiration)
      .map(({ hashes }) =>
        (hashes?.split(separator) ?? []).flatMap((hash) => {
          const place = placeOf.get(hash);
          return place === undefined ? [] : [place];
        }),
      );
  const inspirations = placesOf(1);
  return {
    has_inspirations: inspirations.length > 0,
    filters: filters.map(({ k, v, kt, vt }) => ({ k, v, kt, vt })),
    products: placesOf(0),
    inspirations,
  };
}

export const readFilterIndexTask: DatabaseTask<null, FilterIndex> = {
  name: 'readFilterIndex',
  run: readFilterIndex,
};

const sameText = (a: string, b: string) => a.trim().toLowerCase() === b.trim().toLowerCase();

/** The filters of the products, or of the inspirations, that pass the selection. */
export function narrowFilters(
  { filters, products, inspirations }: FilterIndex,
  kind: 'products' | 'inspirations',
  selected: readonly FilterValue[],
): LibraryFilter[] {
  const groups = [...groupBy(selected, ({ k }) => k.trim().toLowerCase()).values()].map(
    (values) =>
      new Set(
        filters.flatMap((filter, place) =>
          values.some(({ k, v }) => sameText(k, filter.k) && sameText(v, filter.v)) ? [place] : [],
        ),
      ),
  );
  const passing = (kind === 'products' ? products : inspirations).filter((places) =>
    groups.every((group) => places.some((place) => group.has(place))),
  );
  const available = new Set(passing.flat());
  return filters.filter((_, place) => available.has(place));
}
