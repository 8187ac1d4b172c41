import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { ColorReading } from '@/color/ColorReading';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { initTranslations } from '@/i18n/translate';
import { SearchResultTabKeys } from '../state/SearchResultTabKeys';
import type { ConnectedDeviceInfo } from '../state/slices/device';
import { store } from '../state/store';
import { storeActions } from '../state/storeActions';
import { joinApp } from '../testing/joinApp';
import { ColorSearchProvider } from './ColorSearchProvider';
import { useColorSearchContext } from './useColorSearchContext';

const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <ColorSearchProvider>{children}</ColorSearchProvider>
  </Provider>
);

/** Measured in SCI and M2. */
const scan = () => new ProductWithSelectedColor(new ColorReading(colorZephor3Scan));

const connect = (name?: string) =>
  act(() => storeActions.setConnectedDeviceInfo(name ? ({ model: { name } } as ConnectedDeviceInfo) : null));

beforeAll(() => {
  initTranslations();
  joinApp();
  provideTestEnvironment();
});

beforeEach(() => storeActions.clearColorSearch());

it('takes over a search that another screen has left', async () => {
  const { result } = await renderHook(useColorSearchContext, { wrapper });
  const searchWrapper = scan();
  await act(() => storeActions.setSearchTextTerm('red'));
  await act(() =>
    storeActions.setPendingColorSearch({ searchWrapper, searchTab: SearchResultTabKeys.ral, timestamp: 1 }),
  );
  expect(result.current).toMatchObject({ searchWrapper, activeSearchTab: 'ral', textTerm: null });
  expect(store.getState().app.pendingColorSearch).toBeNull();
});

it('leaves out a colour that has no values for the measurement mode', async () => {
  const { result } = await renderHook(useColorSearchContext, { wrapper });
  await act(() => storeActions.setMeasurementMode(MeasurementMode.SCE));
  await act(() =>
    storeActions.setPendingColorSearch({ searchWrapper: scan(), forceOnline: true, timestamp: 1 }),
  );
  expect(result.current.searchWrapper).toBeNull();
  expect(store.getState().productSearch.forceOnline).toBe(true);
});

it('changes to a measurement mode that the colour supports', async () => {
  const { result } = await renderHook(useColorSearchContext, { wrapper });
  await act(async () => result.current.setSearchWrapper(scan()));
  expect(store.getState().colorNotation.measurementMode).toBe(MeasurementMode.SCI);
});

it('clears the search when another model comes, not when the instrument goes for a while', async () => {
  const { result } = await renderHook(useColorSearchContext, { wrapper });
  await act(() => result.current.setTextTerm('red'));
  await connect('color_zephor_3');
  expect(result.current.textTerm).toBe('red');
  await connect();
  await connect('color_zephor_3');
  expect(result.current.textTerm).toBe('red');
  await connect();
  await connect('brantix_3');
  expect(result.current.textTerm).toBeNull();
});
