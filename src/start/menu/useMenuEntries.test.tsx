/*
 * Checks that a store change which the menu does not show leaves it without a new render.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { useMenuEntries } from './useMenuEntries';

beforeAll(joinApp);

it('leaves the menu as it is while the time to the next scan runs down', async () => {
  const render = jest.fn(useMenuEntries);
  await renderHook(render, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  await act(() => void store.dispatch({ type: 'SET_DEVICE_SCANNING_COOLDOWN', cd: 3 }));
  // The one call is the first render; a second would mean that the dispatch changed a selected
  // value.
  expect(render).toHaveBeenCalledTimes(1);
});
