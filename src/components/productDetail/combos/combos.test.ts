/*
 * Tests the harmony search, the hook around it and the relation between Orvik notations. The
 * product search is mocked, so each test sets what is found and when; the notations come from the
 * real table.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { Product } from '@/color/Product';
import { labScan } from '@/color/testing/labScan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { orvikNotations } from '@/color-science/orvik/orvikData';
import { findProducts } from '../similar/findProducts';
import { CoordTypes } from './coordTypes';
import { fetchCoordTypeColors } from './fetchCoordTypeColors';
import { findRelatedColors } from './findRelatedColors';
import { useCombinations } from './useCombinations';

jest.mock('../similar/findProducts', () => ({
  // A new object for each call, because fetchCoordTypeColors writes its color term and limit onto
  // it.
  searchInActivePackage: async () => ({}),
  findProducts: jest.fn(),
}));

beforeAll(() => provideTestEnvironment());

it('lists each product of a harmony once, in the order of its colors', async () => {
  // One answer for each of the three turns, handed out in the order of the calls. Joined they read
  // a b b c d a, which leaves a, b, c, d.
  const answers = ['a b', 'b c', 'd a'].values();
  const search = jest
    .mocked(findProducts)
    .mockImplementation(async () =>
      (answers.next().value ?? '').split(' ').map((uuid) => Product.fromJSON({ uuid }).asWrapper()),
    );
  const [tetradic] = CoordTypes.filter(({ key }) => key === 'tetradic');
  // With b at 0 and a above it the hue is 0°, so the searched hues equal the turns themselves,
  // with -90 read as 270.
  const color = labScan({ L: 60, a: 30, b: 0 }).selectedColor();
  const found = color && (await fetchCoordTypeColors(color, tetradic));
  expect(found?.map(({ product }) => product.uuid)).toEqual(['a', 'b', 'c', 'd']);
  const hues = search.mock.calls.map(([{ color_term }]) => color_term?.auxSearchLab()?.toLCH().h ?? 0);
  expect(hues.map(Math.round)).toEqual([90, 270, 180]);
});

it('shows what it has found until new filters are searched for, but not after a failure', async () => {
  const search = jest.mocked(findProducts).mockResolvedValue([Product.fromJSON({ uuid: 'a' }).asWrapper()]);
  const scan = labScan({ L: 60, a: 30, b: 0 });
  const { result, rerender } = await renderHook(
    (filters: FilterDescriptor[]) => useCombinations(scan, CoordTypes[0], filters),
    { initialProps: [] },
  );
  const isShown = (state: string) => waitFor(() => expect(result.current.outcome.state).toBe(state));
  await isShown('found');
  // Promises that the test settles itself, so it can look at the hook while a search is still
  // under way.
  const [failure, answer] = [Promise.withResolvers<never>(), Promise.withResolvers<[]>()];
  search.mockReturnValue(failure.promise);
  await rerender([{ k: 'brand', v: 'Alpha' }]);
  // The new search is pending, yet the hook goes on giving the old products.
  expect(result.current.outcome.state).toBe('found');
  failure.reject(new Error('No network'));
  await isShown('failed');
  search.mockReturnValue(answer.promise);
  await act(() => result.current.retry());
  // The last search to end was a failure, so there is nothing old to show and the waiting becomes
  // visible.
  expect(result.current.outcome.state).toBe('searching');
  answer.resolve([]);
  await isShown('found');
});

it('relates notations by one component, and none to itself', () => {
  const [source] = orvikNotations().filter(({ orvik }) => orvik.notation === 'S 2030-Y90R');
  const related = findRelatedColors('hue', source).map(({ orvik }) => orvik.notation);
  expect(related).toContain('S 1020-Y90R');
  expect(related).not.toContain('S 2030-Y90R');
  // No notation with another hue may be left over.
  expect(related.filter((notation) => !notation.endsWith('-Y90R'))).toEqual([]);
});
