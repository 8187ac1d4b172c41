/*
 * Tests the share menu from the request through its handle to the call of a handler. Fake timers
 * let the tests step through three delays that depend on each other: 1000 ms before the menu
 * opens, 350 ms for its slide down, and 500 ms before an action runs on iOS. Tests that depend on
 * the platform set it themselves, and what they replace is restored after each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type RefObject } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { initTranslations } from '@/i18n/translate';
import { host } from '@/platform/host';
import { themeManager } from '@/theme/themeManager';
import { ShareActions, type ShareActionsHandle } from './ShareActions';
import type { ShareActionsInput } from './useShareActions';

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

/**
 * The mock prefix lets the hoisted jest.mock factory refer to this object. It is read only when a
 * component calls useNavigation, by which time it has been assigned.
 */
const mockPage = { isFocused: () => true };
jest.mock('@react-navigation/native', () => ({ useNavigation: () => mockPage }));

beforeAll(initTranslations);
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * The async variant also lets promise callbacks run between timers, which the awaits in an action
 * need; act applies the state changes that follow.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const renderMenu = (input: ShareActionsInput, menu: RefObject<ShareActionsHandle | null>) =>
  render(
    <Provider store={store}>
      <ShareActions ref={menu} {...input} />
    </Provider>,
  );

/**
 * Checks the delay on the way: 999 ms after the request there is still no menu, and the last
 * millisecond fires the timer.
 */
async function showMenu(input: ShareActionsInput, menu = createRef<ShareActionsHandle>()) {
  await renderMenu(input, menu);
  await act(() => menu.current?.showShareActions());
  await pass(999);
  expect(screen.queryByText('Actions')).toBeNull();
  await pass(1);
}

/**
 * These stand in the reverse order of the menu, so the first test also proves that the order does
 * not come from the handlers.
 */
const allHandlers = {
  handleShareAsJSON: jest.fn(),
  handleShareAsCSV: jest.fn(),
  handleShareAsCxF: jest.fn(),
  handleShareAsQTX: jest.fn(),
  handleShareAsLink: jest.fn(),
  handleShareAsImage: jest.fn(),
};

it.each([
  [false, 'Share As Image|Share As Link|Export as QTX|Export as CxF|Export as CSV|Export as JSON'],
  [true, 'Share As Image|Export as QTX|Export as CxF|Export as CSV|Export as JSON'],
])('offers what there are handlers for (Pelmont: %s)', async (isPelmont, titles) => {
  jest.replaceProperty(themeManager, 'isPelmont', isPelmont);
  await showMenu(allHandlers);
  const shown = screen.getAllByText(/^(Share|Export) [Aa]s/).map((title) => title.props.children);
  expect(shown.join('|')).toBe(titles);
});

it('closes before the action runs, on ios half a second before', async () => {
  jest.replaceProperty(host, 'os', 'ios');
  const handleShareAsLink = jest.fn().mockRejectedValue(new Error('cancelled'));
  await showMenu({ ...allHandlers, handleShareAsLink });
  await fireEvent.press(screen.getByText('Share As Link'));
  // The slide of 350 ms is over by now, so the menu is gone while the handler still waits for its
  // 500 ms.
  await pass(499);
  expect(screen.queryByText('Actions')).toBeNull();
  expect(handleShareAsLink).not.toHaveBeenCalled();
  await pass(1);
  expect(handleShareAsLink).toHaveBeenCalledTimes(1);
});

it('takes no second press while it closes', async () => {
  jest.replaceProperty(host, 'os', 'android');
  const { handleShareAsCSV, handleShareAsCxF } = allHandlers;
  await showMenu(allHandlers);
  // Android has no wait before the action, so this press both runs the CSV handler and puts the
  // sheet into its closing state, in which the next press is ignored.
  await fireEvent.press(screen.getByText('Export as CSV'));
  // It slides away below the finger.
  await fireEvent.press(screen.getByText('Export as CxF'));
  await pass(500);
  expect([handleShareAsCSV, handleShareAsCxF].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
});

it('begins no other export while one runs', async () => {
  jest.replaceProperty(host, 'os', 'android');
  const menu = createRef<ShareActionsHandle>();
  // Holds the resolver of the running export. The first round leaves its promise open, so the
  // second press starts nothing; after finish the third round brings the count to 2.
  let finish = () => {};
  const handleShareAsCSV = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  const exportCSV = async () => {
    await act(() => menu.current?.showShareActions());
    await pass(1000);
    await fireEvent.press(screen.getByText('Export as CSV'));
    await pass(500);
  };
  await renderMenu({ ...allHandlers, handleShareAsCSV }, menu);
  await exportCSV();
  await exportCSV();
  expect(handleShareAsCSV).toHaveBeenCalledTimes(1);
  await act(async () => finish());
  await exportCSV();
  expect(handleShareAsCSV).toHaveBeenCalledTimes(2);
});

it('opens again for the next format, also while it is still closing', async () => {
  jest.replaceProperty(host, 'os', 'android');
  const menu = createRef<ShareActionsHandle>();
  // Asks for the menu again during the press itself, while the sheet is closing. The slide ends at
  // 350 ms and the timer fires at 1000 ms, so it finds a hidden menu and opens it.
  const handleShareAsCSV = () => menu.current?.showShareActions();
  await showMenu({ ...allHandlers, handleShareAsCSV }, menu);
  await fireEvent.press(screen.getByText('Export as CSV'));
  await pass(500);
  expect(screen.queryByText('Actions')).toBeNull();
  await pass(500);
  screen.getByText('Export as CSV');
});

it('stays open when somebody grows impatient and presses again', async () => {
  const menu = createRef<ShareActionsHandle>();
  await renderMenu(allHandlers, menu);
  // The requests come at 0 and 600 ms, and the menu opens at 1000. If the second had a timer of
  // its own, that would fire at 1600 and close the open menu; the check at 2200 would catch it.
  for (let press = 1; press <= 2; press++) {
    await act(() => menu.current?.showShareActions());
    await pass(600);
  }
  await pass(1000);
  screen.getByText('Export as CSV');
});

it('stays closed when another page was opened meanwhile', async () => {
  // Focus is asked for when the timer fires, not at the request. The component gets this same
  // object, so the spy reaches it.
  jest.spyOn(mockPage, 'isFocused').mockReturnValue(false);
  await showMenu(allHandlers);
  expect(screen.queryByText('Actions')).toBeNull();
});

it('runs a single action without a menu', async () => {
  jest.replaceProperty(host, 'os', 'android');
  const handleShareAsCSV = jest.fn();
  const menu = createRef<ShareActionsHandle>();
  await renderMenu({ handleShareAsCSV }, menu);
  await act(() => menu.current?.showShareActions());
  // No time has to pass: a single action skips the opening delay, and Android adds no wait.
  expect(handleShareAsCSV).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Actions')).toBeNull();
});
