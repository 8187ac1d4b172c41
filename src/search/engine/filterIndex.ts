import { groupBy } from '@/lib/groupBy';
import type { DatabaseTask, SqlConnection } from '@/platform/database/types';
import type { FilterValue } from './filterCondition';
import type { LibraryFilter } from './library.types';
import type { SearchType } from './searchRequest.types';
import { selectRows } from './selectRows';

/**
 * The filters of a library with every combination that occurs. That is enough to narrow any selection, also
 * without the library itself. Phones keep it in files: whoever changes its form must rename those
 * of `keptFilterIndex` and `remoteFilterIndex`.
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

const normal = (text: string) => text.trim().toLowerCase();

/**
 * The filters of the products, or of the inspirations, that pass the selection. What is chosen under a key doesn't
 * narrow the key's own values, since one more of them finds more.
 */
export function narrowFilters(
  { filters, products, inspirations }: FilterIndex,
  kind: SearchType,
  selected: readonly FilterValue[],
): LibraryFilter[] {
  const keys = filters.map(({ k }) => normal(k));
  const choices = [...groupBy(selected, ({ k }) => normal(k))].map(([key, chosen]) => {
    const values = new Set(chosen.map(({ v }) => normal(v)));
    const passing = filters.flatMap(({ v }, place) =>
      keys[place] === key && values.has(normal(v)) ? [place] : [],
    );
    return { key, places: new Set(passing) };
  });
  const available = new Set<number>();
  for (const combination of kind === 'products' ? products : inspirations) {
    const missed = choices.filter(({ places }) => !combination.some((place) => places.has(place)));
    if (missed.length > 1) continue;
    for (const place of combination) {
      if (missed.length === 0 || missed[0].key === keys[place]) available.add(place);
    }
  }
  return filters.filter((_, place) => available.has(place));
}
