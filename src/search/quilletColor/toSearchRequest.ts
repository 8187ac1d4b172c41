/*
 * Turns the loose JSON of a search into the typed request that the engine takes. The colour
 * options are read first, because the Labs of the colour term borrow their illuminant and observer
 * from them. Flags count only when they are exactly `true`.
 */
import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import { readModel } from '@/color/readModel';
import { Lab } from '@/color-science/Lab';
import { type JsonRecord, toList, toNumber, toRecord, toText } from '@/lib/json';
import type { ColorTerm, SearchLab, SearchRequest } from '../engine/searchRequest.types';

/** A Lab that names no conditions stands under those of the search. */
function toSearchLab(json: unknown, { illuminant, observer }: JsonRecord): SearchLab {
  const entry = toRecord(json);
  // Later spreads win: first the conditions of the search, then the entry's own fields, then those
  // of its nested `lab`. With D65 in the search, `{ L: 50 }` stands under D65, but a nested Lab
  // with F2 keeps F2.
  const lab = Lab.fromJSON({ illuminant, observer, ...entry, ...toRecord(entry.lab) });
  return {
    ...lab.toJSON(),
    batch: toText(entry.batch) ?? BATCH_ADJUSTED,
    model: readModel(entry.model),
  };
}

/**
 * Unlike the batched Labs, `adjusted_lab` doesn't borrow the conditions of the search; it is read
 * as it stands and then converted to D50.
 */
const toColorTerm = (json: JsonRecord, options: JsonRecord): ColorTerm => ({
  batchedLabs: toList(json.batched_labs).map((entry) => toSearchLab(entry, options)),
  auxSearchLab: json.adjusted_lab ? Lab.fromJSON(json.adjusted_lab).toIlluminant('D50') : undefined,
  model: readModel(json.model),
});

/** What a search of the app asks of its library. */
export function toSearchRequest(search: unknown): SearchRequest {
  const json = toRecord(search);
  const options = toRecord(json.color_search_opts);
  return {
    textTerm: toText(json.text_term),
    colorTerm: json.color_term ? toColorTerm(toRecord(json.color_term), options) : undefined,
    filters: toList(json.filter_descriptors).flatMap((filter) => {
      // A filter that lacks its key or its value, or has an empty one, is dropped instead of
      // failing the search.
      const k = toText(toRecord(filter).k);
      const v = toText(toRecord(filter).v);
      return k && v ? [{ k, v }] : [];
    }),
    sortDescriptors: toList(json.sort_descriptors).map((entry) => ({
      sortKey: toText(toRecord(entry).sort_key) ?? '',
      ascending: toRecord(entry).sort_ascending === true,
    })),
    searchType: toText(json.search_type),
    colorSearchOpts: {
      illuminant: toText(options.illuminant),
      observer: toText(options.observer),
      delta_e: toText(options.delta_e),
      measurementConditionBatch: toText(options.measurement_condition_batch),
      disableAdjustedMatching: options.disable_adjusted_matching === true,
    },
    maxDeltaE: toNumber(options.max_delta_e),
    limit: toNumber(json.limit),
    offset: toNumber(json.skip),
  };
}
