/*
 * Compares each language with American English: the same keys in the same order, the same
 * placeholders and signs, no empty text. Two lists name what the three partial languages lack, and
 * the keys left over are exactly what those languages must have. Keys are written as
 * "namespace:key", so one flat list shows both missing and misplaced texts.
 */
import { americanEnglish } from './texts/en-US';
import { translationResources } from './translationResources';

type Texts = Readonly<Record<string, Readonly<Record<string, string>>>>;

/** Namespaces and keys that Danish, British English and Italian lack. */
const namespacesNotInAllLanguages =
  'authentication color_zephor_tolvane notifications nps paint_browse personalization_survey quality_control scan_averaging trismere wall_painter';
/**
 * Each value lists keys parted by blanks, for namespaces that the partial languages have only in
 * part.
 */
const keysNotInAllLanguages: Record<string, string> = {
  buttons: 'show_results view_scan_history add_job add',
  common: 'scans inspections',
  color_sensor: 'device_management reconnecting',
  errors:
    'mdm_bluetooth_restricted mdm_bluetooth_restricted_title mdm_no_devices_found online_search_connection_required device_storage_full_title device_storage_full_text',
  inspection: 'delete_comparison delete_comparison_confirm',
  measurement_mode:
    'measurement_mode_updated_to search_mode_unavailable_title search_mode_unavailable_message switched_mode_no_data',
  page_titles: 'quality_control',
  product_search: 'no_filters_available',
  products: 'load_into_match',
  scan_history: 'delete_scan_confirm',
  settings:
    'color_format_desc delta_e_type_desc show_scan_color_values show_scan_color_values_desc color_format_footer_standard color_format_footer_cmyk cmyk_locked_label icc_profile profile_group_standard profile_group_user import_a_profile profile_tap_to_retry cmyk_intent_perceptual_desc cmyk_intent_relative_desc cmyk_intent_saturation_desc cmyk_intent_absolute_desc profile_group_legacy offline_color_info offline_color_info_desc offline_search_active online_search_active use_online_search profile_size_download profile_download_failed profile_downloading',
  user_profile:
    'sync_incomplete_title sync_incomplete sync_incomplete_logout sync_in_progress session_replaced_title session_replaced_message available_app_packages current_package',
};

const keysOf = (texts: Texts) =>
  Object.entries(texts).flatMap(([namespace, keys]) => Object.keys(keys).map((key) => `${namespace}:${key}`));

const allKeys = keysOf(americanEnglish);
/**
 * A namespace without an entry in the second list keeps all its keys, because the optional call
 * gives undefined there.
 */
const commonKeys = allKeys.filter((id) => {
  const [namespace, key] = id.split(':');
  return (
    !namespacesNotInAllLanguages.split(' ').includes(namespace) &&
    !keysNotInAllLanguages[namespace]?.split(' ').includes(key)
  );
});

/** What a translation must keep of the American text. */
const marksOf = (text: string) => ({
  placeholders: [...new Set(text.match(/\{\{\w+\}\}/g))].sort(),
  signs: text.match(/[\n™®•]/g)?.sort(),
  blanks: [text.match(/^\s*/)?.[0], text.match(/\s*$/)?.[0]],
});

// Lower bounds let texts be added while a loss shows. The other tests measure against the American
// texts, so a key dropped from all languages at once would pass them.
it('has lost none of its first 1267 texts, of which 813 stand in every language', () => {
  expect(allKeys.length).toBeGreaterThanOrEqual(1267);
  expect(commonKeys.length).toBeGreaterThanOrEqual(813);
});

describe.each(Object.entries<Texts>(translationResources))('%s', (tag, texts) => {
  const isPartial = ['da', 'en-GB', 'it'].includes(tag);
  it(`has the keys of en-US in their order${isPartial ? ', without those named in namespacesNotInAllLanguages and keysNotInAllLanguages' : ''}`, () => {
    // The comparison is exact, so a partial language that gains one of the excluded keys fails
    // too, until the key leaves the list and stands in all three.
    expect(keysOf(texts)).toEqual(isPartial ? commonKeys : allKeys);
  });

  it('keeps placeholders, line breaks, signs and outer blanks', () => {
    const american: Texts = americanEnglish;
    const marks = (of: Texts) =>
      keysOf(texts).map((id) => {
        const [namespace, key] = id.split(':');
        return [id, marksOf(of[namespace][key])];
      });
    // A translation may repeat or move a placeholder, since these are compared as a sorted set,
    // but line breaks and signs are counted: two in the American text demand two.
    expect(marks(texts)).toEqual(marks(american));
  });

  it('has no empty text and none with a gap to be filled in', () => {
    const all = Object.values(texts).flatMap((namespace) => Object.values(namespace));
    expect(all.filter((text) => !text.trim() || /[<>]/.test(text))).toEqual([]);
  });
});
