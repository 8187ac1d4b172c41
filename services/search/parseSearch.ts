/*
 * Turns the untyped JSON of a search into a `SearchRequest`. `parseSearch` reads single fields
 * through the input helpers and leaves filters, sort entries and batched Labs to functions of
 * their own. The color term and its options are in the result only if the request brings a color.
 */
import { Lab } from '@/color-science/Lab';
import { isRecord, type JsonRecord, toText } from '@/lib/json';
import type { FilterValue } from '@/search/engine/filterCondition';
import type { SearchLab, SearchRequest, SortEntry } from '@/search/engine/searchRequest.types';
import { asCount, asList, asNumber, asObject, asShortList, asText, optional } from '../server/input';

/** Products that differ more are no match. */
const maxDeltaE = 30;

/** An instrument has some dozens: one for each batch, light and observer. */
export const maxLabs = 1000;

const sortKeys: Record<string, string> = {
  vendor_order: 'Vendor Order',
  name: 'Name',
  code: 'Code',
  saturation: 'Saturation',
  brightness: 'Brightness',
  hue: 'Hue',
};

/** {"attributes": {"brand": ["Alpha", "Beta"]}} */
export function parseFilter(json: unknown): FilterValue[] {
  const attributes = optional(asObject(optional(json, asObject) ?? {}).attributes, asObject) ?? {};
  // Each value becomes a pair of its own: "brand" with "Alpha" and "Beta" gives two filters, both
  // with the `k` "brand".
  return Object.entries(attributes).flatMap(([k, values]) =>
    asList(values).map((v) => ({ k, v: asText(v) })),
  );
}

/**
 * Entries keep their order, since the first one sorts before the next. An unlisted key such as
 * "size" is dropped without an error, and a direction other than exactly "DESC" sorts ascending.
 */
function parseSort(json: unknown): SortEntry[] {
  return (optional(json, asList) ?? []).flatMap((entry) =>
    Object.entries(asObject(entry)).flatMap(([key, direction]) =>
      sortKeys[key] ? [{ sortKey: sortKeys[key], ascending: direction !== 'DESC' }] : [],
    ),
  );
}

/** The Labs of the instrument's batches, in the order in which the app prefers them. */
function parseBatchedLabs(json: unknown): SearchLab[] {
  const entries = (optional(json, (list) => asShortList(list, maxLabs)) ?? []).map(asObject);
  // A missing priority counts as 0 and lower numbers come first: 2, none, 1 are sorted as none, 1,
  // 2. The sort is stable, so Labs of equal priority stay as the request has them.
  const priorityOf = ({ priority }: JsonRecord) => optional(priority, asNumber) ?? 0;
  return entries
    .toSorted((a, b) => priorityOf(a) - priorityOf(b))
    .map(({ device_lab, device_batch, device_model }) => ({
      ...Lab.fromJSON(asObject(device_lab)).toJSON(),
      batch: asText(device_batch),
      model: optional(device_model, asText),
    }));
}

/**
 * `parseSearch` uses this twice: to take the pair out of the filters and to choose the search
 * type. Both must go by the same test, or the pair would also narrow the search as a filter.
 */
const isInspirations = ({ k, v }: FilterValue) =>
  k.toLowerCase() === 'category' && v.toLowerCase() === 'inspirations';

/** Reads the search of the app's online client. */
export function parseSearch(json: unknown): SearchRequest {
  const search = asObject(json);
  const filters = parseFilter(search.filter);
  const hasColor = isRecord(search.adjusted_lab) || isRecord(search.unifiedBatchLabs);
  return {
    textTerm: optional(search.text_term, asText),
    filters: filters.filter((filter) => !isInspirations(filter)),
    searchType: filters.some(isInspirations) ? 'inspirations' : 'products',
    sortDescriptors: parseSort(search.sort),
    limit: optional(search.limit, asCount),
    offset: optional(search.skip, asCount),
    maxDeltaE,
    ...(hasColor && {
      colorTerm: {
        batchedLabs: parseBatchedLabs(search.unifiedBatchLabs),
        auxSearchLab: optional(search.adjusted_lab, (lab) => Lab.fromJSON(asObject(lab)).toIlluminant('D50')),
        model: optional(search.device_model, asText),
      },
      colorSearchOpts: {
        illuminant: toText(search.target_illuminant),
        observer: toText(search.target_observer),
        measurementConditionBatch: toText(search.target_measurement_condition_batch),
      },
    }),
  };
}
