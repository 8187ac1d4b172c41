/*
 * Tests the code input and the agreement box by rendering them and acting as a user would, by
 * typing and pressing. `renderCodeInput` supplies default inputs with mock callbacks, and a test
 * passes just the ones it wants changed.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { initTranslations } from '@/i18n/translate';
import { setHost } from '@/platform/host';
import { AuthTermsAgreement } from './AuthTermsAgreement';
import { LoginCodeInput } from './LoginCodeInput';

beforeAll(initTranslations);

const renderCodeInput = async (changes = {}) => {
  // These defaults are returned without `changes`, so a test can inspect the default mocks but not
  // a callback it passed itself.
  const inputs = { code: '', onCodeChange: jest.fn(), onSubmit: jest.fn(), loading: false, message: '' };
  await render(<LoginCodeInput {...inputs} {...changes} />);
  return inputs;
};

// Non-digits go before the cut to six: '12 34-56' has eight characters and still gives all six
// digits, while '1234567' loses its last.
it.each([
  ['12 34-56', '123456'],
  ['a1', '1'],
  ['1234567', '123456'],
])('takes %p as the code %p', async (typed, code) => {
  const { onCodeChange } = await renderCodeInput();
  await fireEvent.changeText(screen.getByPlaceholderText('6-digit code'), typed);
  expect(onCodeChange).toHaveBeenCalledWith(code);
});

it.each([
  ['12345', false, 0],
  ['123456', false, 1],
  ['123456', true, 0],
])('lets go on from the bar above the number pad: %s, loading %s', async (code, loading, times) => {
  setHost({ os: 'ios' });
  const { onSubmit } = await renderCodeInput({ code, loading });
  await fireEvent.press(screen.getByText('Continue'));
  expect(onSubmit).toHaveBeenCalledTimes(times);
});

it('marks the address where the message names it', async () => {
  await renderCodeInput({ message: 'Sent to a@b.com. Not a@b.com?', email: 'a@b.com' });
  // `getByText` throws on more than one match, so this also shows that just one of the two
  // mentions is marked.
  expect(screen.getByText('a@b.com')).toHaveStyle({ fontWeight: 'bold' });
  expect(screen.getByText('Sent to a@b.com. Not a@b.com?')).toBeTruthy();

  await renderCodeInput({ message: 'Sent.', email: 'a@b.com' });
  expect(screen.getByText('Sent.')).toBeTruthy();
  expect(screen.queryByText('a@b.com')).toBeNull();
});

it('keeps the agreement while it is disabled', async () => {
  const onToggle = jest.fn();
  await render(<AuthTermsAgreement checked disabled onToggle={onToggle} />);
  await fireEvent.press(screen.getByRole('checkbox'));
  expect(onToggle).not.toHaveBeenCalled();
});
