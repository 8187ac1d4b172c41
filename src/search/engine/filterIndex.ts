import type { DatabaseTask, SqlConnection } from '@/platform/database.types';
import type { FilterValue } from './filterCondition';
import { groupBy } from './groupBy';
import type { LibraryFilter } from './library.types';
import type { SearchType } from './searchRequest.types';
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

export async function readFilterIndex(connection: SqlConnection): Promise<FilterIndex> {
  const rows = await selectRows<LibraryFilter & { productIds: string }>(
    connection,
    `WITH hashes AS (
       SELECT min(id) AS first_id, json_group_array(product_id) AS productIds
       FROM product_filters GROUP BY kv_hash
     )
     SELECT f.key AS k, f.val AS v, f.key_translated AS kt, f.val_translated AS vt, productIds
     FROM hashes JOIN product_filters f ON f.id = first_id ORDER BY f.key, f.val`,
  );
  const inspirationRows = await selectRows<{ id: number }>(
    connection,
    'SELECT id FROM products WHERE is_inspiration = 1',
  );
  const inspirationIds = new Set(inspirationRows.map(({ id }) => id));

  const placesOfProduct = new Map<number, number[]>();
  rows.forEach(({ productIds }, place) => {
    for (const id of JSON.parse(productIds) as number[]) {
      const places = placesOfProduct.get(id);
      if (places) places.push(place);
      else placesOfProduct.set(id, [place]);
    }
  });
  // The text of a combination keeps it from being listed twice.
  const products = new Map<string, number[]>();
  const inspirations = new Map<string, number[]>();
  for (const [id, places] of placesOfProduct) {
    (inspirationIds.has(id) ? inspirations : products).set(places.join(), places);
  }
  return {
    has_inspirations: inspirationIds.size > 0,
    filters: rows.map(({ k, v, kt, vt }) => ({ k, v, kt, vt })),
    products: [...products.values()],
    inspirations: [...inspirations.values()],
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
  kind: SearchType,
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
