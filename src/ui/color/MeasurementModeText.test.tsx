/*
 * Draws MeasurementModeText with the app's store and a scan made from sample JSON, then compares
 * the text that comes out. The tests steer it through the shared store, so a setting has to be
 * made before the drawing that relies on it.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { TargetBatchContext } from '@/app/hooks/useTargetBatch';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import type { ColorFormat } from '@/color/readout/colorFormats';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { MeasurementModeText } from './MeasurementModeText';

beforeAll(() => {
  joinApp();
  provideTestEnvironment();
});

const textOf = async (changes = {}) => {
  const scan = ColorReading.fromJSON({ ...colorZephor3Scan, ...changes }).asWrapper();
  await render(
    <Provider store={store}>
      <TargetBatchContext value="cz2-2">
        <MeasurementModeText productForSearch={scan} />
      </TargetBatchContext>
    </Provider>,
  );
  // An empty drawing gives null here and is passed on as the answer, because getByText would throw
  // when it finds no text.
  return screen.toJSON() && screen.getByText(/./).props.children;
};

it.each<[ColorFormat, string]>([
  ['lab', '45/0 M2 · D65 10°'],
  ['rgb', '45/0 M2 · D65 10° · sRGB'],
  ['oklch', '45/0 M2 · OKLCh'],
  ['cmyk', '45/0 M2 · CMYK'],
])('tells what the values of %s stand for', async (format, text) => {
  storeActions.setColorNotationMode(format);
  expect(await textOf()).toBe(text);
});

// Hiding comes last, since the cases above need visible values. The first drawing is still mounted
// then and listens to the store, hence act.
it('says nothing about the first Color Zephor, nor about hidden values', async () => {
  expect(await textOf({ model: '4.0' })).toBeNull();
  await act(() => storeActions.setHideScanColorValues(true));
  expect(await textOf()).toBeNull();
});
