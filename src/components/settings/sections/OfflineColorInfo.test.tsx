/*
 * Presses a package in the list that `OfflineColorInfo` hands to navigation, with the dialog and
 * the account's packages mocked. No list screen is drawn: the test takes the route params from the
 * mocked `navigate` and calls `onPressItem` itself.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { initTranslations } from '@/i18n/translate';
import { dialogs } from '@/platform/dialogs';
import { OfflineColorInfo } from './OfflineColorInfo';

const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ navigate: mockNavigate }) }));

it('asks one question when a library is pressed twice, and the next at the next press', async () => {
  initTranslations();
  const ask = jest.spyOn(dialogs, 'alert').mockImplementation();
  const library = { id: 1, package_id: 571, package_name: 'Paints' };
  jest.spyOn(CurrentUser, 'sortedSubscriptions').mockReturnValue([library]);
  await render(<OfflineColorInfo />);
  await fireEvent.press(screen.getByText('Color info for offline search'));
  await waitFor(() => expect(mockNavigate).toHaveBeenCalled());

  const [, { data, onPressItem }] = mockNavigate.mock.calls[0];
  // Starts all the presses before the first can settle, so two of them overlap, then waits for
  // both. A later call of `press` therefore begins with nothing pending.
  const press = (times: number) =>
    act(() => Promise.all(Array.from({ length: times }, () => onPressItem(data[0]))));
  await press(2);
  expect(ask).toHaveBeenCalledTimes(1);
  await press(1);
  expect(ask).toHaveBeenCalledTimes(2);
});
