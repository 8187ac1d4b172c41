/*
 * Covers the rules that the buttons keep when props meet: which corner radius wins, whether
 * presses count while loading or disabled, and whose colors a secondary button has. It also checks
 * the value that a check box reports.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { initTranslations } from '@/i18n/translate';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Checkbox } from './Checkbox';
import { RawButton } from './RawButton';
import { SecondarySolidButton } from './SecondarySolidButton';
import { Submit } from './Submit';

beforeAll(initTranslations);
// Also puts back `isPelmont`, which the cases for the corners replace, so that it does not leak
// into later tests.
afterEach(() => jest.restoreAllMocks());

/**
 * Flattening merges the list of styles as React Native does, later entries over earlier ones, so
 * the tests see the value that counts.
 */
const styleOfButton = () => StyleSheet.flatten(screen.getByRole('button').props.style);

// Each row holds a name, whether the theme is Pelmont, the props and the expected radius. The last
// two rows set several radii at once: 10 beats 4, and the caller's 1 beats both.
it.each([
  ['pill', false, {}, 50],
  ['square', false, { square: true }, 10],
  ['Pelmont', true, { outline: true }, 4],
  ['square in Pelmont', true, { square: true }, 10],
  ['as the caller says', true, { square: true, style: { borderRadius: 1 } }, 1],
])('corners: %s', async (_, isPelmont, props, radius) => {
  jest.replaceProperty(themeManager, 'isPelmont', isPelmont);
  await render(<RawButton {...props} />);
  expect(styleOfButton().borderRadius).toBe(radius);
});

it('takes presses while loading, but not when disabled', async () => {
  const onPress = jest.fn();
  const { rerender } = await render(<Submit loading onPress={onPress} />);
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button'));
  await rerender(<Submit disabled onPress={onPress} />);
  await fireEvent.press(screen.getByText('Submit'));
  // Two presses were made, but only the one on the loading button counts; the disabled one adds
  // none.
  expect(onPress).toHaveBeenCalledTimes(1);
});

// The red is passed in on purpose, to show that it is ignored.
it('keeps the colors of a secondary button', async () => {
  await render(<SecondarySolidButton color="red" />);
  expect(styleOfButton().backgroundColor).toBe(themeProvider.colors.secondaryButton.background);
});

it('asks for the opposite of what a check box shows', async () => {
  const onCheckChanged = jest.fn();
  await render(<Checkbox selected text="Remember" onCheckChanged={onCheckChanged} />);
  await fireEvent.press(screen.getByText('Remember'));
  await fireEvent.press(screen.getByRole('checkbox', { checked: true }));
  // Both presses report false because `selected` stays true in between: the check box shows what
  // its prop says and does not flip by itself. The text and the box both react.
  expect(onCheckChanged.mock.calls).toEqual([[false], [false]]);
});
