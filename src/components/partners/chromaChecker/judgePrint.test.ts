/*
 * Checks which tolerance judgePrint picks and how it treats the limit, with one scan and one
 * reference that differ only in lightness.
 */
import { ColorReading } from '@/color/ColorReading';
import { initTranslations } from '@/i18n/translate';
import { judgePrint } from './judgePrint';

beforeAll(initTranslations);

/**
 * Against the reference with L 50 this is 2 apart, which de_76 gives as 2.00 and de_2000 as 1.99.
 */
const scanned = ColorReading.fromJSON({ adjusted_lab: { L: 52, a: 0, b: 0 } });

const judge = (Tolerances?: object) => {
  // Numbers and numeric strings are mixed on purpose, as both have to work.
  const reference = { L_ref: '50', a_ref: 0, b_ref: '0', Illuminant: 'D50', Observer: '2' };
  const { deltaHelper, limit, hasPassed } = judgePrint(
    { id: '7', title: 'Grey', ...reference, Tolerances },
    scanned,
  );
  return [deltaHelper.deltaEType, deltaHelper.result, limit, hasPassed];
};

it.each([
  ['the newer formula goes first', { dE2000: '1.5', dE76: 3 }, ['de_2000', '1.99', 1.5, false]],
  ['a difference right on the limit passes', { dE2000: 1.99 }, ['de_2000', '1.99', 1.99, true]],
  ['the older formula alone', { dE2000: '', dE76: '2' }, ['de_76', '2.00', 2, true]],
  ['no limit', undefined, ['de_2000', '1.99', 10, true]],
  ['a limit that is no number', { dE2000: 'low' }, ['de_2000', '1.99', Number.NaN, false]],
])('judges by the tolerance of the track: %s', (_, tolerances, judgement) => {
  expect(judge(tolerances)).toEqual(judgement);
});
