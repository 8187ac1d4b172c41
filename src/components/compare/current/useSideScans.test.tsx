/*
 * Tests that useSideScans assigns a scan to the side it was started for, even when no render
 * happens between start and result. The navigation context is a stub that reports an unfocused
 * page.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ContextType, PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { labScan } from '@/color/testing/labScan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { useSideScans } from './useSideScans';

/**
 * addListener has to return a function, as its result is used to unsubscribe.
 */
const navigation = { isFocused: () => false, addListener: () => () => {} };
const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
      {children}
    </NavigationContext>
  </Provider>
);

it('puts a scan on its side though the page was left before it could be drawn again', async () => {
  joinApp();
  provideTestEnvironment();
  const { result } = await renderHook(() => useSideScans(true), { wrapper });
  await act(() => {
    // Both steps come from one render, in which the role state is still 'standard'. Only the ref,
    // set by onScanStarted, already says 'sample'.
    const { onScanStarted, onScan } = result.current.scanFor('sample');
    onScanStarted();
    onScan(labScan({ L: 50, a: 0, b: 0 }).product);
  });
  const { currentStandard, currentSample } = store.getState().compare;
  expect([currentStandard, currentSample]).toEqual([undefined, expect.anything()]);
});
