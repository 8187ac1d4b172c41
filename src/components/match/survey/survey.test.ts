/*
 * Checks the survey's plain functions at the borders where their answers change.
 */
import { breakInTwoLines } from './breakInTwoLines';
import { categoryForScore } from './categoryForScore';
import { isSurveyDue } from './isSurveyDue';

it('sorts scores into categories', () => {
  expect([10, 9, 8, 7, 6, 0].map(categoryForScore)).toEqual([
    'promoter',
    'promoter',
    'passive',
    'passive',
    'detractor',
    'detractor',
  ]);
});

// A break after the first word of "aaa bb aaa" rates |2 * 4 - 10| = 2, after the second |2 * 7 -
// 10| = 4, so the first wins. A single word has no place to break.
it.each([
  [
    'How likely are you to recommend this product to a friend or colleague?',
    'How likely are you to recommend this\nproduct to a friend or colleague?',
  ],
  ['aaa bb aaa', 'aaa\nbb aaa'],
  ['Danke', 'Danke'],
])('breaks "%s" into even lines', (text, lines) => expect(breakInTwoLines(text)).toBe(lines));

// Ten is not enough, eleven of either kind is. A count left out is taken as 0.
it.each([
  ['ten of each', { total_product_views: 10, total_scans: 10 }, false],
  ['eleven products', { total_product_views: 11 }, true],
  ['eleven scans', { total_scans: 11 }, true],
  ['an answer of late', { total_scans: 11, has_reviewed: true }, false],
])('after %s', (_, state, isDue) =>
  expect(isSurveyDue({ app_launches: 5, has_reviewed: false, ...state })).toBe(isDue),
);
