/*
 * Turns a product search into the request body of the search service. The body is put together in
 * one pass from paging, sort order, filter values and, for a search with a colour, the part that
 * colorPart derives. Measurements are first brought into one shape, then thinned out, and the
 * entry that leads the request is chosen from what remains.
 */
import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { type JsonRecord, toRecord, toText } from '@/lib/json';
import type { ProductSearchJSON } from '@/platform/nativeModules/QuilletColor.types';

/** Filter values by key, as the service reads them. */
export type FilterAttributes = Record<string, string[]>;

interface ServerLab {
  L: unknown;
  a: unknown;
  b: unknown;
  illuminant: unknown;
  observer: unknown;
}

interface ServerBatchLab {
  device_lab: ServerLab;
  device_batch: string;
  device_model?: string;
}

type SearchOptions = NonNullable<ProductSearchJSON['color_search_opts']>;

/**
 * Applies only when the search brings no sort descriptors of its own.
 */
const defaultSort = [{ vendor_order: 'ASC' }, { code: 'ASC' }, { name: 'ASC' }];

/**
 * Lower case comes first, so "Vendor Order" and "vendorOrder" both end as "vendor_order": the
 * first through its space, the second through the last replacement, which matches the whole key
 * only.
 */
export const toServerSortKey = (key: string): string =>
  key
    .toLowerCase()
    .replaceAll(' ', '_')
    .replace(/^vendororder$/, 'vendor_order');

/**
 * Values of one key are gathered in their order, repeats included: collection "House" and
 * collection "Garden" give { collection: ['House', 'Garden'] }.
 */
export function toFilterAttributes(filters: readonly FilterDescriptor[]): FilterAttributes {
  const attributes: FilterAttributes = {};
  for (const { k, v } of filters) {
    // Skipped before the array is made, so a key without values does not appear at all.
    if (v === undefined) continue;
    attributes[k] ??= [];
    attributes[k].push(v);
  }
  return attributes;
}

/** A Lab that names no conditions stands under those of the search. */
const withConditions = (lab: JsonRecord, outer: JsonRecord, options: SearchOptions): ServerLab => ({
  L: lab.L,
  a: lab.a,
  b: lab.b,
  illuminant: lab.illuminant ?? outer.illuminant ?? options.illuminant,
  observer: lab.observer ?? outer.observer ?? options.observer,
});

/**
 * An entry either holds its Lab under "lab" or is the Lab itself; batch and model are read from
 * the entry in both cases. An empty model is left out.
 */
function toBatchLab(entry: object, options: SearchOptions): ServerBatchLab {
  const outer = toRecord(entry);
  const model = toText(outer.model);
  return {
    device_lab: withConditions(toRecord(outer.lab ?? outer), outer, options),
    device_batch: toText(outer.batch) ?? BATCH_ADJUSTED,
    ...(model && { device_model: model }),
  };
}

const isBlack = ({ device_lab: { L, a, b } }: ServerBatchLab) => L === 0 && a === 0 && b === 0;

/**
 * L, a and b are no part of this, so a second measurement of the same batch, model, light and
 * observer counts as a repeat.
 */
const identity = ({ device_lab, device_batch, device_model = '' }: ServerBatchLab) =>
  [device_batch, device_model, device_lab.illuminant, device_lab.observer].join('|');

/** Each batch once for every light, without the zeros that stand for values that were never measured. */
function unifyBatchLabs(labs: readonly object[], options: SearchOptions) {
  const distinct = new Map<string, ServerBatchLab>();
  for (const lab of labs.map((entry) => toBatchLab(entry, options))) {
    // Zeros are dropped before their identity is noted; otherwise they would keep out a later,
    // measured Lab of the same batch. Among repeats the first wins.
    if (!isBlack(lab) && !distinct.has(identity(lab))) distinct.set(identity(lab), lab);
  }
  // The map keeps insertion order, and numbering follows the removal: of three Labs whose first is
  // black, the others get 0 and 1.
  return [...distinct.values()].map((lab, priority) => ({ ...lab, priority }));
}

/** "95_cz2_nq" stands for "cz2_nq". */
const conditionBatch = (batch: string) => batch.slice(batch.indexOf('_') + 1);

function colorPart({ color_term: term, color_search_opts: options = {} }: ProductSearchJSON) {
  if (!term) return {};
  const labs = term.batched_labs && unifyBatchLabs(term.batched_labs, options);
  // The Lab under the light and observer of the search leads; if none matches, the first one does.
  const primary =
    labs?.find(
      ({ device_lab: { illuminant, observer } }) =>
        illuminant === options.illuminant && observer === options.observer,
    ) ?? labs?.[0];
  // An empty model in the term also gives way to that of the leading Lab.
  const model = term.model || primary?.device_model;
  const target = toText(options.target_batch);
  // A name without an underscore is sent whole, since indexOf then gives -1 and the slice starts
  // at 0.
  const condition = toText(options.measurement_condition_batch);
  return {
    ...(term.adjusted_lab && { adjusted_lab: withConditions(toRecord(term.adjusted_lab), {}, options) }),
    ...(primary && {
      device_lab: primary.device_lab,
      device_batch: primary.device_batch,
      ...(model && { device_model: model, target_native_model_id: model }),
    }),
    ...(labs && { unifiedBatchLabs: labs }),
    target_illuminant: options.illuminant,
    target_observer: options.observer,
    ...(target && { target_batch: target }),
    ...(condition && { target_measurement_condition_batch: conditionBatch(condition) }),
  };
}

/** A search in the words of the search service. */
export function toServerRequest(search: ProductSearchJSON) {
  const {
    limit,
    skip,
    sort_descriptors: sort = [],
    filter_descriptors = [],
    text_term,
    search_type,
  } = search;
  const attributes = toFilterAttributes(filter_descriptors);
  // A category that the user has filtered by stays as it is.
  if (search_type === 'inspirations') attributes.category ??= ['Inspirations'];
  return {
    limit,
    skip,
    sort:
      sort.length > 0
        ? sort.map(({ sort_key, sort_ascending }) => ({
            [toServerSortKey(sort_key)]: sort_ascending ? 'ASC' : 'DESC',
          }))
        : defaultSort,
    filter: { attributes },
    includeDE: true,
    ...colorPart(search),
    ...(text_term && { text_term }),
  };
}
