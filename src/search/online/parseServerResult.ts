/*
 * Turns a loosely typed answer of the search service into a SearchResultRow. Where a value can
 * stand in two places, the first that holds one wins. parseServerResult finds the matched batch
 * and model before it builds the row, as matchEntryOf needs them for a chain entry that the
 * service didn't send whole; parseBatchedLab reads the matching and the input Lab.
 */
import { type JsonRecord, toList, toNumber, toRecord, toText } from '@/lib/json';
import type { NativeLab, SearchResultRow } from '@/platform/nativeModules/QuilletColor.types';

type MatchEntry = NonNullable<SearchResultRow['matching_chain_entry']>;

const observers: Record<string, string> = {
  '10°': 'TEN_DEGREE',
  '10deg': 'TEN_DEGREE',
  TEN_DEGREE: 'TEN_DEGREE',
};

/** The service writes Labs in two ways, with their conditions inside or beside them. */
export function parseBatchedLab(json: unknown): NativeLab | undefined {
  const outer = toRecord(json);
  const lab = toRecord(outer.device_lab ?? outer.lab);
  // The d50 names go first, and ?? keeps a coordinate of 0, which || would pass over.
  const L = toNumber(lab.d50L) ?? toNumber(lab.L);
  const a = toNumber(lab.d50a) ?? toNumber(lab.a);
  const b = toNumber(lab.d50b) ?? toNumber(lab.b);
  // With one coordinate missing there is no Lab at all; a zero in its place would be a different
  // colour.
  if (L === undefined || a === undefined || b === undefined) return undefined;
  const illuminant = (toText(lab.illuminant) ?? toText(outer.illuminant) ?? 'D50').toUpperCase();
  // A missing observer and a spelling outside the table, such as '2deg', both end as TWO_DEGREE.
  const observer = observers[toText(lab.observer) ?? toText(outer.observer) ?? ''] ?? 'TWO_DEGREE';
  return {
    lab: { L, a, b, illuminant, observer },
    batch: toText(outer.device_batch) ?? toText(outer.batch) ?? '',
    model: toText(outer.device_model) ?? toText(outer.model),
  };
}

const toMatchEntry = (entry: JsonRecord): MatchEntry => ({
  priority: toNumber(entry.priority) ?? 0,
  model: toText(entry.model) ?? null,
  batch: toText(entry.batch) ?? '',
  input_model: toText(entry.input_model) ?? null,
  input_batch: toText(entry.input_batch) ?? '',
  type: toText(entry.type) ?? 'match',
  lookup_key: toText(entry.lookup_key) ?? '',
});

/**
 * An entry sent whole is preferred. Otherwise match_priority decides whether one is built from
 * match_info: priority 2 with sample_batch '99' becomes priority 2, input_batch '99' and, as no
 * type is handed on, type 'match'. With neither, the row has no entry.
 */
function matchEntryOf(result: JsonRecord, info: JsonRecord, batch?: string, model?: string) {
  if (result.matching_chain_entry) return toMatchEntry(toRecord(result.matching_chain_entry));
  if (info.match_priority === undefined) return undefined;
  const { match_priority: priority, sample_model: input_model, sample_batch: input_batch, lookup_key } = info;
  return toMatchEntry({ priority, model, batch, input_model, input_batch, lookup_key });
}

/**
 * Copied only where present, so absent keys stay absent. The two Labs aren't listed, as the row
 * has fields of its own for them.
 */
const infoKeys = [
  'batch',
  'model',
  'observer',
  'illuminant',
  'match_priority',
  'measured_color_index',
  'sample_batch',
  'sample_model',
  'lookup_key',
];

/** One answer of the search service, in the form in which the offline search answers too. */
export function parseServerResult(json: unknown): SearchResultRow {
  const result = toRecord(json);
  const info = toRecord(result.match_info);
  const { uuid, filters, product_attributes, colors, sorts, imgs } = result;
  const matching_batch = toText(result.matched_batch) ?? toText(info.batch);
  const matching_model = toText(result.matched_model) ?? toText(info.model);
  return {
    matched_color_index: toNumber(result.matched_color_index) ?? 0,
    product: {
      uuid,
      filters: toList(filters),
      product_attributes: toList(product_attributes),
      colors: toList(colors),
      sorts: toRecord(sorts),
      imgs: toList(imgs),
    },
    delta_e: toNumber(result.dE),
    matching_batch,
    matching_model,
    matching_chain_entry: matchEntryOf(result, info, matching_batch, matching_model),
    match_info: result.match_info
      ? Object.fromEntries(infoKeys.flatMap((key) => (key in info ? [[key, info[key]]] : [])))
      : undefined,
    matching_lab: parseBatchedLab(info.matching_lab ?? result.matching_lab),
    input_lab: parseBatchedLab(info.input_lab ?? result.input_lab),
  };
}
