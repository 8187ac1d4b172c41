/*
 * Checks how the category of inspirations is kept out of colour searches and of the filters on
 * offer.
 */
import {
  colorMatchFiltersWithoutInspirations,
  excludeInspirationsFromColorMatchFilters,
} from './inspirationFilters';

const filter = (k: string, v: string) => ({ k, v });
/**
 * Keys and values vary in capitals and blanks, which must not matter.
 */
const [paint, stain, rooms, brand] = [
  filter('category', 'Paint'),
  filter('Category', 'Stain'),
  filter(' category', 'Inspirations '),
  filter('brand', 'Alpha'),
];

it('searches all categories but the inspirations, unless one is chosen', () => {
  const allFilters = [paint, rooms, stain, filter('category', 'paint '), brand];
  const filtersFor = (...selectedFilters: object[]) =>
    colorMatchFiltersWithoutInspirations({ selectedFilters: selectedFilters as never, allFilters });
  // "paint " repeats "Paint", so the first spelling alone is kept.
  expect(filtersFor(brand, rooms)).toEqual([brand, paint, stain]);
  expect(filtersFor(stain, rooms)).toEqual([stain]);
});

it('offers no category when only one is left beside the inspirations', () => {
  const all = [paint, rooms, brand];
  const set = { allFilters: all, availableFilters: all, selectedFilters: [paint] };
  // Paint stays in `allFilters`, but as the single category left it can be neither offered nor
  // selected.
  expect(excludeInspirationsFromColorMatchFilters(set)).toEqual({
    allFilters: [paint, brand],
    availableFilters: [brand],
    selectedFilters: [],
  });
});
