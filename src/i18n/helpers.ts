/*
 * Wraps calls of `translate` whose placeholder names are fixed, so that callers pass plain
 * arguments and cannot misname a value. The text is looked up at each call, so it follows the
 * language chosen by `initTranslations` and is empty before that. Keys are plain strings here: a
 * misspelt one compiles and yields an empty text.
 */
import { translate } from './translate';

/** Texts that screens fill with a count or a name in one fixed way. */
export const helpers = {
  // Passing the value as `count` is what selects the form: 1 takes the text under `items`, 2 takes
  // `items_plural` where the language has it.
  items: (count: number) => translate('palettes:items', { count }),
  // Neither number is called `count`, so no plural is looked for.
  selectedBrands: (selectedCount: number, totalCount: number) =>
    translate('products:selected_brands', { selectedCount, totalCount }),
  products: (count: number) => translate('library_manager:products', { count }),
  productsToUpload: (count: number) => translate('library_manager:products_to_upload', { count }),
  measurementsRefused: (count: number) => translate('library_manager:measurements_refused', { count }),
  timeInMinutes: (count: number) => translate('settings:time_in_minutes', { count }),
  // The property name must equal the placeholder in the text, underscore included; a placeholder
  // without a value is filled with nothing.
  saveToLastPalette: (palette_name: string) => translate('products:save_to_last_palette', { palette_name }),
  savedInPalette: (palette_name: string) => translate('products:saved_in_palette', { palette_name }),
  deleteFromPalette: (palette_name: string) => translate('products:delete_from_palette', { palette_name }),
  savingToPalette: (palette_name: string) => translate('palettes:saving_to', { palette_name }),
  devicesInRange: (count: number) => translate('color_sensor:color_sensors_in_range', { count }),
  weeksAgo: (count: number) => translate('scan_history:weeks_ago', { count }),
  product_library_deleted: (name: string) =>
    translate('library_manager:product_library_deleted_message', { name }),
  product_library_changes_message: (name: string) =>
    translate('library_manager:product_library_changes_detected_message', { name }),
  confirm_measurement_deletion: (product_name: string, product_group: string) =>
    translate('library_manager:delete_measurement_dialog_message', { product_name, product_group }),
  whyCalibrateAnswer: (count: number) => translate('library_manager:why_calibrate_answer', { count }),
  deleteSelectedScans: (count: number) => translate('scan_history:delete_selected_scans', { count }),
  exportSelectedScans: (count: number) => translate('scan_history:export_selected_scans', { count }),
  deleteSelectedItems: (count: number) => translate('common:delete_selected_items', { count }),
  exportSelectedItems: (count: number) => translate('common:export_selected_items', { count }),
};
