/*
 * Checks that a product opened from a page comes without the delta of an earlier search, although
 * that search had found it too. One instance of useResolvedProduct reads the earlier list and a
 * second one the list that the opening has put in its place.
 */
import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import type { ContextType, PropsWithChildren } from 'react';
import { Product } from '@/color/Product';
import { labScan } from '@/color/testing/labScan';
import { keepOpenedList } from '@/search/openedProducts';
import { useOpenFoundProduct } from './useOpenFoundProduct';
import { useResolvedProduct } from './useResolvedProduct';

/**
 * A dispatch that does nothing is enough, since useSafeNavPush only hands its push action to it.
 */
const navigation = { dispatch: () => {}, addListener: () => () => {} };
const wrapper = ({ children }: PropsWithChildren) => (
  <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
    {children}
  </NavigationContext>
);

it('opens a similar colour without the match that it was in an earlier list', async () => {
  const product = Product.fromAppDataJSON({
    uuid: 'p',
    colors: [{ lab: { L: 50, a: 0, b: 0 } }],
  }).asWrapper();
  keepOpenedList([{ productWithSelectedColor: product, delta_e: 0.4 }], labScan({ L: 50, a: 0, b: 0 }));
  const match = await renderHook(() => useResolvedProduct('p'), { wrapper });
  const { result: open } = await renderHook(useOpenFoundProduct, { wrapper });
  open.current(product);
  const { result } = await renderHook(() => useResolvedProduct('p'), { wrapper });
  expect(result.current.resolved).toEqual({
    productId: 'p',
    searchResult: { productWithSelectedColor: product },
    sampleWrapper: null,
  });
  // The list now kept has no delta for the product, yet the first page still shows 0.4: its result
  // lies in its own state, and its id hasn't changed.
  await match.rerender({});
  expect(match.result.current.resolved?.searchResult.delta_e).toBe(0.4);
});
