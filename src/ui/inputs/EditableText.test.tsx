/*
 * Checks when EditableText shows its save button and how often its handler runs. The text stays
 * 'Blue' throughout, since nothing is typed.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { initTranslations } from '@/i18n/translate';
import { EditableText } from './EditableText';

beforeAll(initTranslations);

const focus = () => fireEvent(screen.getByDisplayValue('Blue'), 'focus');

it('saves by its button and once more when it loses the focus', async () => {
  const save = jest.fn();
  // An empty title falls back to the translated default, so the button is still found as 'Save'.
  await render(<EditableText multiLine text="Blue" handleSave={save} saveButtonTitle="" />);
  await focus();
  await fireEvent.press(screen.getByText('Save'));
  expect(screen.queryByText('Save')).toBeNull();
  await fireEvent(screen.getByDisplayValue('Blue'), 'blur');
  // The press and the blur each report the text, though it hasn't changed in between.
  expect(save.mock.calls).toEqual([['Blue'], ['Blue']]);
});

it.each([
  ['on a single line', { handleSave: jest.fn() }],
  ['without a handler', { multiLine: true }],
])('has no save button %s', async (_, props) => {
  await render(<EditableText text="Blue" {...props} />);
  await focus();
  expect(screen.queryByText('Save')).toBeNull();
});
