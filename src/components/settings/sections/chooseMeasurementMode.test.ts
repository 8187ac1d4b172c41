/*
 * Checks the ways in which `chooseMeasurementMode` can turn a mode down or let it through after a
 * question, using the app's store and mocked dialogs. The tests share that store without resetting
 * it, so their order matters.
 */
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { initTranslations } from '@/i18n/translate';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { dialogs } from '@/platform/dialogs';
import { keyValue } from '@/platform/keyValue';
import { chooseMeasurementMode } from './chooseMeasurementMode';

const { SCI, SCE } = MeasurementMode;
const currentMode = () => store.getState().colorNotation.measurementMode;

beforeAll(() => {
  initTranslations();
  joinApp();
});
afterEach(() => jest.restoreAllMocks());

afterAll(appTracker.flushPostHog);

it('refuses a mode that the colour being searched has no data for', async () => {
  // Taken before `getState` is mocked, so the rest of the state stays real and only the searched
  // colour is replaced.
  const state = store.getState();
  jest.spyOn(store, 'getState').mockReturnValue({
    ...state,
    productSearch: {
      ...state.productSearch,
      currentSearchWrapper: { selectedColor: () => ({ supported_batches: ['bx1-2'] }) } as never,
    },
  });
  const alert = jest.spyOn(dialogs, 'alert').mockReturnValue();
  expect(await chooseMeasurementMode(SCE)).toBe(false);
  expect(alert.mock.calls[0][0]).toBe('Mode Not Available');
  // A refusal must leave storage untouched, not just answer `false`.
  expect(await keyValue.get('measurement_mode')).toBeNull();
});

// "Cancel" has to come first: it expects the mode the store began with, while "Switch Anyway"
// leaves SCE behind.
it.each([
  ['Cancel', false, SCI],
  ['Switch Anyway', true, SCE],
])('the instrument lacks the mode: "%s"', async (answer, isChosen, mode) => {
  jest.spyOn(MeasurementModeManager, 'isModeSupportedByConnectedDevice').mockReturnValue(false);
  // Answers the dialog at once by pressing the button with the given text. Without a press the
  // promise under test would stay pending.
  jest.spyOn(dialogs, 'alert').mockImplementation((title, _message, buttons) => {
    expect(title).toBe('Mode Not Supported');
    buttons?.find(({ text }) => text === answer)?.onPress?.();
  });
  expect(await chooseMeasurementMode(SCE)).toBe(isChosen);
  expect(currentMode()).toBe(mode);
});
