/*
 * Checks that brands are merged, sorted and refused as a whole when the answer is unusable.
 */
import { brandsFromFilters } from './brandsFromFilters';

/**
 * Builds an answer in the service's form: each group is a filter key followed by its values.
 */
const filters = (...groups: [key: string, ...values: unknown[]][]) => ({
  all_filters: groups.map(([filter_key, ...values]) => ({
    filter_key,
    filter_values: values.map((filter_value) => ({ filter_value })),
  })),
});

it('lists each brand once, in the order of its letters', () => {
  // 'alpha' and 'Alpha' are one brand, and the later spelling stays. The key itself may be written
  // either way; 'vendor' is passed over.
  const response = filters(['Brand', 'zeta', 'alpha'], ['vendor', 'North'], ['brand', 'Alpha']);
  expect(brandsFromFilters(response)).toEqual(['Alpha', 'zeta']);
});

// The last case has one good brand beside a blank one and is still refused.
it.each([
  ['no filters', {}, 'Invalid Color Zephor brand filter response'],
  ['no brand', filters(['vendor', 'North']), 'no usable brands'],
  ['a blank brand', filters(['brand', 'Alpha', ' ']), 'no usable brands'],
])('refuses an answer with %s', (_, response, message) => {
  expect(() => brandsFromFilters(response)).toThrow(message);
});
