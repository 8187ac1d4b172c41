/*
 * Renders the graph with scans whose curves are flat, so that the expected percentages are the
 * same at every wavelength. A helper plays the layout and the touch that a device would send, and
 * the tests then read the texts on the screen. The timers are fake, which lets the test of the
 * drawing report step through its delay exactly.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { TargetBatchContext } from '@/app/hooks/useTargetBatch';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { initTranslations } from '@/i18n/translate';
import { BrantixGraph } from './BrantixGraph';
import { spectrumStops } from './spectral/spectrumStops';

/**
 * 31 wavelengths, from 400 to 700 nm in steps of 10.
 */
const wavelengths = Array.from({ length: 31 }, (_, index) => 400 + 10 * index);

/** A scan in both modes of a Brantix 3, with one value all along each curve. */
const scan = (m1: number, m2: number) =>
  ColorReading.fromJSON({
    model: '17.0',
    batch: 'cz2-1',
    batched_curves: Object.entries({ 'cz2-1': m1, 'cz2-2': m2 }).map(([batch, value]) => ({
      batch,
      curve: { start: 400, step: 10, curve: wavelengths.map(() => value) },
    })),
  }).asWrapper();

/** A finger on the middle of the plot. */
async function hold(props: ComponentProps<typeof BrantixGraph>) {
  await render(
    <Provider store={store}>
      <TargetBatchContext value="cz2-1">
        <BrantixGraph {...props} />
      </TargetBatchContext>
    </Provider>,
  );
  // Finds rendered views by the handler they carry, as the plot has no text or role to look for
  // here.
  const viewsWith = (handler: string) => screen.container.queryAll(({ props }) => props[handler]);
  const layout = { width: 400, height: 400 };
  // Each view draws its content when it knows its size.
  for (let depth = 0; depth < 3; depth++) {
    // The views are looked up again in each round, since a layout can bring in new ones that wait
    // for their own size.
    for (const view of viewsWith('onLayout')) await fireEvent(view, 'layout', { nativeEvent: { layout } });
  }
  const [plot] = viewsWith('onResponderGrant');
  // 200 is half of the width of 400 that was reported to the views.
  await fireEvent(plot, 'responderGrant', { nativeEvent: { locationX: 200 } });
  return plot;
}

/**
 * Takes the children of each text that is not empty, so labels and values can be compared as one
 * flat list.
 */
const texts = () => screen.getAllByText(/./).map(({ props }) => props.children);

beforeAll(() => {
  initTranslations();
  provideTestEnvironment();
});

beforeEach(() => jest.useFakeTimers());

// The values follow from the scans: 0.4567 reads as 45.67% and the second mode's 0.4 as 40.00%.
// For M3 only the sample itself is listed.
it.each([
  ['M1', MeasurementMode.M1, ['45/0 M1', '45.67%', '45/0 M2', '40.00%']],
  ['SCI', MeasurementMode.SCI, ['SCI', '45.67%', '45/0 M2', '40.00%']],
  ['M3, which has no companion', MeasurementMode.M3, ['Sample', '45.67%']],
])('shows a single scan in a second mode: %s', async (_, mode, expected) => {
  // The mode goes into the same store that `hold` hands to the graph, and is set before it
  // renders.
  await act(() => storeActions.setMeasurementMode(mode));
  await hold({ sampleWrapper: scan(0.4567, 0.4) });
  expect(texts()).toEqual(expect.arrayContaining(expected));
  // There is no second color to compare with, so a second mode must not show up as a difference.
  expect(texts()).not.toContain('∆');
});

it('tells the values of a pair under the finger, and how much more the sample reflects', async () => {
  const plot = await hold({ standardWrapper: scan(0.4567, 0.4), sampleWrapper: scan(0.4447, 0.4) });
  // The difference is sample minus standard in percentage points: 44.47 - 45.67 = -1.20.
  expect(texts()).toEqual(expect.arrayContaining(['Standard', '45.67%', '∆', '-1.20%', 'Sample', '44.47%']));
  await fireEvent(plot, 'responderRelease');
  // Lifting the finger takes the values away again.
  expect(screen.queryByText('45.67%')).toBeNull();
});

it('says when it is drawn', async () => {
  const onRenderComplete = jest.fn();
  await hold({ standardWrapper: scan(0.5, 0.5), onRenderComplete });
  // The report is due 300 ms after the drawing: not yet at 299, and exactly once with the next
  // millisecond.
  jest.advanceTimersByTime(299);
  expect(onRenderComplete).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(onRenderComplete).toHaveBeenCalledTimes(1);
});

it('colors the wavelengths as light looks', () => {
  // The stops start at 390 nm and are 10 nm apart, so 400 nm is at index 1 and 550 nm at index 16.
  expect([400, 550, 620, 710].map((nm) => spectrumStops[(nm - 390) / 10].color)).toEqual([
    'rgb(131, 0, 181)',
    'rgb(163, 255, 0)',
    'rgb(255, 119, 0)',
    'rgb(237, 0, 0)',
  ]);
});
