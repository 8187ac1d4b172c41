/*
 * Checks the settings of a part from reading to display: what is filled in from defaults, how
 * limits follow the number of scans, and how they are sorted and named. The tests share a few
 * entries that differ in kind, statistic or colour space.
 */
import { initTranslations } from '@/i18n/translate';
import type { ToleranceEntry } from './QCJobStepSettings';
import { readStepSettings } from './readStepSettings';
import { parseCustomScanCount, scanCountOptions, transformTolerancesForScanCount } from './scanCount';
import { sortToleranceEntries } from './sortToleranceEntries';
import {
  toleranceCardLabel,
  toleranceCardSubtitle,
  toleranceRowLabel,
  toleranceRowLabelShort,
} from './toleranceLabels';

// The labels for Centroid and Worst Scan come from the translations.
beforeAll(initTranslations);

const limits = { warn: 1, fail: 2 };
const deltaE: ToleranceEntry = { kind: 'deltaE', metric: 'de_2000', stat: 'centroid', ...limits };
const worst: ToleranceEntry = { ...deltaE, stat: 'max' };
const gloss: ToleranceEntry = { kind: 'gloss', stat: 'max', warn: 7, fail: 15 };
const okL: ToleranceEntry = { kind: 'component', space: 'oklab', channel: 'L', stat: 'centroid', ...limits };

it('takes what a part does not store from a new one, but no limits', () => {
  expect(readStepSettings('{"numberOfSampleScans":1}')).toMatchObject({
    numberOfSampleScans: 1,
    illuminant: 'D65',
    perToleranceConditions: true,
    tolerances: [],
  });
  // An empty record is read as a new part, which brings the default limit with it.
  expect(readStepSettings('{}').tolerances).toMatchObject([{ metric: 'de_2000', warn: 1.5, fail: 2.25 }]);
});

// Going from three scans to one drops the limit for the worst. Going from one to three removes
// nothing but is reported, and from three to five there is nothing to report.
it.each([
  [3, 1, [deltaE], 'to-single'],
  [1, 3, [deltaE, worst], 'to-multi'],
  [3, 5, [deltaE, worst], null],
])('judges %i scans and then %i', (previous, next, tolerances, transition) => {
  expect(transformTolerancesForScanCount([deltaE, worst], previous, next)).toEqual({
    tolerances,
    transition,
  });
});

it('offers up to ten scans, and any other number that was typed', () => {
  // 12 is above the ten listed numbers, so it gets a place of its own before the custom choice.
  expect(scanCountOptions(12).slice(-3)).toEqual(['10', '12', 'custom']);
  // Spaces and leading zeros are accepted, so ' 025 ' gives 25. Zero, signs, decimals and letters
  // give null.
  expect([' 025 ', '0', '', '1.5', '-1', '3x'].map(parseCustomScanCount)).toEqual([
    25,
    ...Array(5).fill(null),
  ]);
});

it('lists limits by what they judge', () => {
  const lightness: ToleranceEntry = { kind: 'component', channel: 'L', stat: 'centroid', ...limits };
  const ok: ToleranceEntry = { ...deltaE, metric: 'de_ok' };
  // Already in the expected order except for worst, which belongs after both centroid entries of
  // the same formula, as the statistic ranks before the conditions.
  const sorted = [worst, deltaE, { ...deltaE, illuminant: 'D65' }, ok, lightness, okL, gloss];
  // Reversed, so that the sorting can't pass by leaving the entries where they are.
  expect(sortToleranceEntries([...sorted].reverse())).toEqual([
    deltaE,
    { ...deltaE, illuminant: 'D65' },
    ...sorted.filter((entry) => entry !== deltaE && entry.illuminant !== 'D65'),
  ]);
});

it('names limits in full and in short', () => {
  const daylight: ToleranceEntry = { ...deltaE, illuminant: 'D65', observer: 'TEN_DEGREE' };
  expect(toleranceCardLabel(daylight)).toBe('CIE Lab ΔE 2000 · Centroid · D65/10°');
  expect(toleranceRowLabel(daylight, { singleScan: true })).toBe('ΔE 2000 · D65/10°');
  // Gloss has no conditions here, so nothing follows the statistic.
  expect(toleranceRowLabelShort(gloss)).toBe('ΔGU max');
  const printed: ToleranceEntry = {
    kind: 'cmyk',
    channel: 'dE',
    stat: 'max',
    ...limits,
    profileId: 'C:\\profiles\\Coated.ICC',
    intent: 'relative',
  };
  // Of the profile's path only the file name without its ending is shown. The conditions are
  // missing, and no empty place is left for them.
  expect(toleranceCardSubtitle(printed)).toBe('Worst Scan · Coated · relative');
});
