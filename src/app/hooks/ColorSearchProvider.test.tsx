/*
 * Runs the colour search provider against the real store and checks what changes a search from
 * outside its screen: a pending search, a colour that lacks the current measurement mode, and
 * another instrument model. The tests write through storeActions and read back through the context
 * hook. They share one store, and only the search is cleared between them.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { ColorReading } from '@/color/ColorReading';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { labScan } from '@/color/testing/labScan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { initTranslations } from '@/i18n/translate';
import { SearchResultTabKeys } from '../state/SearchResultTabKeys';
import type { ConnectedDeviceInfo } from '../state/slices/device';
import { store } from '../state/store';
import { storeActions } from '../state/storeActions';
import { storeMeasurementMode } from '../state/storeReadouts';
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

/**
 * Without a name the device info becomes null, as when the instrument is gone. The cast is enough
 * because the provider reads only model.name.
 */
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
  // An earlier text term is set first, so that the null textTerm below proves that taking over a
  // pending search drops it.
  await act(() => storeActions.setSearchTextTerm('red'));
  await act(() => storeActions.setPendingColorSearch({ searchWrapper, searchTab: SearchResultTabKeys.ral }));
  expect(result.current).toMatchObject({ searchWrapper, activeSearchTab: 'ral', textTerm: null });
  expect(store.getState().app.pendingColorSearch).toBeNull();
});

it('shows each colour in a mode that it has, and the next one in that of the user again', async () => {
  const { result } = await renderHook(useColorSearchContext, { wrapper });
  await act(() => storeActions.setMeasurementMode(MeasurementMode.SCE));
  // The user has chosen SCE. The first scan lacks it and is shown in SCI, the second has only
  // cz2-1 and gets M1, the third also has bx1-1 and returns to SCE. The order matters: only a
  // colour with SCE after two without it shows that the user's choice was kept.
  const searches = [
    [scan(), MeasurementMode.SCI],
    [labScan({ L: 50, a: 0, b: 0 }, ['cz2-1']), MeasurementMode.M1],
    [labScan({ L: 50, a: 0, b: 0 }, ['cz2-1', 'bx1-1']), MeasurementMode.SCE],
  ] as const;
  for (const [searchWrapper, mode] of searches) {
    await act(() => storeActions.setPendingColorSearch({ searchWrapper }));
    expect([result.current.searchWrapper, storeMeasurementMode()]).toEqual([searchWrapper, mode]);
  }
});

it('clears the search when another model comes, not when the instrument goes for a while', async () => {
  const { result } = await renderHook(useColorSearchContext, { wrapper });
  await act(() => result.current.setTextTerm('red'));
  await connect('color_zephor_3');
  expect(result.current.textTerm).toBe('red');
  await connect();
  await connect('color_zephor_3');
  expect(result.current.textTerm).toBe('red');
  // The gap must not make the provider forget color_zephor_3, or brantix_3 would pass for a first
  // model and the term would stay.
  await connect();
  await connect('brantix_3');
  expect(result.current.textTerm).toBeNull();
});
