/*
 * Runs the hook with the app store and a mocked product search, and takes one color through
 * failure, retry and an empty answer. The steps depend on their order, as each lookup starts from
 * the outcome that the one before has stored.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { Product } from '@/color/Product';
import { Lab } from '@/color-science/Lab';
import { findProducts } from '../../similar/findProducts';
import { useClosestProducts } from './useClosestProducts';

// The factory replaces the whole module and has no searchInBookOf, so the source must be one that
// is searched in the active package.
jest.mock('../../similar/findProducts', () => ({
  searchInActivePackage: async () => ({}),
  findProducts: jest.fn(),
}));
jest.mock('@/search/packages/ensureOnlineSearchAvailable', () => ({
  ensureOnlineSearchAvailable: async () => true,
}));

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

it('looks a color up until it has an answer, also when that is none', async () => {
  const { result } = await renderHook(() => useClosestProducts(new Product().asWrapper()), { wrapper });
  const lab = new Lab({ L: 50, a: 10, b: 10 });
  // Reads result.current at each call, because an older lookUp would still see the outcomes of its
  // own render.
  const lookUp = () => act(() => result.current.lookUp(lab));
  expect(result.current.closestTo(lab)).toEqual({ state: 'searching' });

  // The first search rejects and later ones give an empty list, whose first element is undefined.
  jest.mocked(findProducts).mockRejectedValueOnce(new Error('No network')).mockResolvedValue([]);
  await lookUp();
  expect(result.current.closestTo(lab)).toMatchObject({ state: 'failed' });
  await lookUp();
  expect(result.current.closestTo(lab)).toEqual({ state: 'found', results: undefined });
  // A found outcome without a product counts as an answer too, so this third lookup returns early
  // and the count stays at 2.
  await lookUp();
  expect(findProducts).toHaveBeenCalledTimes(2);
});
