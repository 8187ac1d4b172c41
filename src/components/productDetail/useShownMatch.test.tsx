/*
 * Checks when the page of a matched product may show the values of its search. The choice of a
 * color and the match are rendered as one hook, so that changing the color, the illuminant or the
 * measurement mode acts on both as on the page. Under the first color and settings the stored
 * values must appear, also after a return to them; otherwise the delta is computed and the search
 * result is gone.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { TargetBatchProvider } from '@/app/hooks/TargetBatchProvider';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { Product } from '@/color/Product';
import { labScan } from '@/color/testing/labScan';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { useShownMatch } from './useShownMatch';
import { useStandardWrapperWithSelectedColor } from './useStandardWrapperWithSelectedColor';

const App = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <TargetBatchProvider>{children}</TargetBatchProvider>
  </Provider>
);

beforeAll(() => joinApp());

it('opens a product in its matched color, whose match counts for no other color and no other settings', async () => {
  // The L values are chosen so that each change gives a delta of its own: the colors are 10 apart,
  // and within a color the batch bx1-2 lies 1 above cz2-2.
  const product = Product.fromAppDataJSON({
    uuid: 'p',
    colors: [60, 50].map((L) => ({
      mcs: [
        { batch: 'cz2-2', lab: { L, a: 0, b: 0 } },
        { batch: 'bx1-2', lab: { L: L + 1, a: 0, b: 0 } },
      ],
    })),
  });
  const matchedWrapper = product.asWrapper().withSelectedIndex(1);
  const sampleWrapper = labScan({ L: 50, a: 0, b: 0 }, ['cz2-2', 'bx1-2']);
  // The matched color equals the scan, so computing would give 0. The stored 0.25 therefore shows
  // which of the two values is in use.
  const searchResult = { productWithSelectedColor: matchedWrapper, delta_e: 0.25 };
  // This formula is the plain distance in Lab; as a and b are 0 throughout, the delta is just the
  // difference in L.
  storeActions.setDeltaEType('de_76');
  storeActions.setMeasurementMode(MeasurementMode.M2);
  const { result } = await renderHook(
    () => {
      const { standardWrapper, setSelectedColorIndex } = useStandardWrapperWithSelectedColor(matchedWrapper);
      const shown = { matchedWrapper, standardWrapper, sampleWrapper, deltaE: 0.25, searchResult };
      return { ...useShownMatch(shown), setSelectedColorIndex };
    },
    { wrapper: App },
  );
  expect(result.current).toMatchObject({ deltaE: 0.25, searchResult });

  await act(() => result.current.setSelectedColorIndex(0));
  expect(result.current.deltaE).toBeCloseTo(10, 1);
  expect(result.current.searchResult).toBeUndefined();

  await act(() => result.current.setSelectedColorIndex(1));
  expect(result.current.searchResult).toBe(searchResult);
  await act(() => storeActions.setIlluminant('A'));
  expect(result.current.searchResult).toBeUndefined();
  expect(result.current.deltaE).toBeCloseTo(0);
  await act(() => storeActions.setIlluminant('D65'));
  expect(result.current.searchResult).toBe(searchResult);
  await act(() => storeActions.setMeasurementMode(MeasurementMode.SCI));
  expect(result.current.searchResult).toBeUndefined();
  // The matched color has L 51 in bx1-2 against 50 in the scan, so the mode has switched the
  // target batch.
  expect(result.current.deltaE).toBeCloseTo(1);
});
