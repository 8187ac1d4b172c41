/*
 * Reads texts through `strings` and its helpers, first before a language is set and then in
 * American English, from plain texts to plurals and the one borrowed name.
 */
import { setHost } from '@/platform/host';
import { strings } from './strings';
import { initTranslations } from './translate';

const { helpers } = strings;

// Has to run before `initTranslations`, whose choice stays in the module for the rest of the
// tests.
it('has no texts before a language is chosen', () => {
  expect([strings.buttons.save, helpers.items(2)]).toEqual(['', '']);
});

describe('in American English', () => {
  beforeAll(() => {
    setHost({ lang: 'en-US' });
    initTranslations();
  });

  // The rows hold functions because Jest builds the table before `beforeAll` runs; texts read at
  // that point would be empty.
  it.each([
    ['plain text', () => strings.buttons.save, 'Save'],
    ['text with a value', () => strings.paint_browse.back_to_group({ name: 'Reds' }), 'Back to Reds'],
    ['key put together', () => strings.color_sensor[`illumninant_desc_${'D65' as const}`], 'Noon Daylight'],
    [
      'text that names the portal',
      () => strings.library_manager.no_libraries_msg,
      /^Please visit [\w.]+ from/,
    ],
    [
      'name that borrows its text',
      () => strings.user_profile.account_deletion_error_1,
      /^Something went wrong/,
    ],
    ['singular', () => helpers.deleteSelectedItems(1), 'Delete 1 item'],
    ['plural', () => helpers.deleteSelectedItems(0), 'Delete 0 items'],
    [
      'singular chosen by the caller',
      () => strings.quality_control.standard_scan_count_one({ count: 1 }),
      '1 Scan',
    ],
    ['two values', () => helpers.selectedBrands(1, 5), 'Selected brands (1 of 5)'],
  ])('%s', (_, read, expected) => {
    // A string given to `toMatch` need only occur somewhere in the text.
    expect(read()).toMatch(expected);
  });
});
