/*
 * Runs the filters and orders against the real list of notations, so the expected hues and names
 * depend on that data.
 */
import {
  VisibilityFilterHue as Hue,
  VisibilityFilterNuance as Nuance,
  VisibilityFilterOrder as Order,
} from '@/app/state/slices/visibilityFilter';
import { orvikNotations } from '@/color-science/orvik/orvikData';
import { getVisibleNotations } from './getVisibleNotations';

const all = orvikNotations();
/**
 * Passing undefined for a filter takes its default, which lets a test set the order alone.
 */
const visible = (hue = Hue.SHOW_ALL, nuance = Nuance.SHOW_ALL, order = Order.SORT_BY_ORIGINAL) =>
  getVisibleNotations({ hue, nuance, order }, all).map(({ orvik }) => orvik);

it('shows all notations as they are listed at first', () => {
  expect(visible()).toEqual(all.map(({ orvik }) => orvik));
});

// Border hues turn up in two rows, as 130 does for yellow and yellow-red. A Set keeps the order of
// insertion, so the hues are also checked to come in the order of the list.
it.each([
  [Hue.SHOW_YELLOW, [100, 110, 120, 130, 470, 480, 490]],
  [Hue.SHOW_YELLOW_RED, [130, 140, 150, 160, 170]],
  [Hue.SHOW_GREEN, [370, 380, 390, 400, 410, 420, 430]],
])('%s has its neighbours, and no greys', (filter, hues) => {
  expect([...new Set(visible(filter).map(({ hue }) => hue))]).toEqual(hues);
});

it('applies both filters', () => {
  const darkReds = visible(Hue.SHOW_RED, Nuance.SHOW_DARK);
  expect(darkReds.length).toBeGreaterThan(0);
  expect(darkReds.every(({ hue, blackness }) => hue >= 170 && hue <= 230 && blackness >= 50)).toBe(true);
});

// The sort by nuance compares whiteness downwards first, and chromaticness upwards only between
// equals. The last line checks the sort by hue by its first entry alone.
it('puts the whitest first, of those the least chromatic', () => {
  const names = visible(undefined, undefined, Order.SORT_BY_NUANCE).map(({ notation }) => notation);
  expect(names.slice(0, 3)).toEqual(['S 0300-N', 'S 0500-N', 'S 1000-N']);
  expect(visible(undefined, undefined, Order.SORT_BY_HUE)[0].notation).toBe('S 0300-N');
});
