/*
 * Drives TextSearchInput with fake timers to check when it searches, when it reports being
 * cleared, and that a term handed back by the page doesn't disturb the typing.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { initTranslations } from '@/i18n/translate';
import { TextSearchInput } from './TextSearchInput';

// The timers are faked last, so that the font still loads on real ones.
beforeAll(async () => {
  initTranslations();
  await FontAwesome.loadFont();
  jest.useFakeTimers();
});

async function renderField() {
  const handlers = { onSearch: jest.fn(), onClear: jest.fn() };
  await render(<TextSearchInput searchOnTextChange wildCard="*" {...handlers} />);
  return { ...handlers, field: screen.getByPlaceholderText('Search...') };
}

it('searches at a pause in typing', async () => {
  const { field, onSearch } = await renderField();
  await fireEvent.changeText(field, 're');
  jest.advanceTimersByTime(299);
  // Typing again restarts the pause of 300 ms. Although 598 ms have passed after the next advance,
  // only 299 of them count, and the last single millisecond sets off the search.
  await fireEvent.changeText(field, ' red ');
  jest.advanceTimersByTime(299);
  expect(onSearch).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(onSearch.mock.calls).toEqual([['red*']]);
});

it('searches at once on submit, and not again after the pause', async () => {
  const { field, onSearch } = await renderField();
  await fireEvent.changeText(field, 'red');
  await fireEvent(field, 'submitEditing');
  // Would run the search planned by the typing if submitting hadn't cancelled it.
  jest.runAllTimers();
  expect(onSearch.mock.calls).toEqual([['red*']]);
});

it('ends the search by its clear button and when it is left empty', async () => {
  const { field, onSearch, onClear } = await renderField();
  await fireEvent(field, 'blur');
  expect(onSearch).not.toHaveBeenCalled();
  // The press that took the focus must hit what it aimed at.
  expect(onClear).not.toHaveBeenCalled();
  // Longer than the 300 ms that an empty field waits before it reports.
  await act(() => jest.advanceTimersByTime(500));
  expect(onClear).toHaveBeenCalledTimes(1);

  await fireEvent.changeText(field, 'red');
  // The clear button is the only one, and it exists only while there is text.
  await fireEvent.press(screen.getByRole('button'));
  jest.runAllTimers();
  // The search planned for 'red' was dropped, and the empty term carries no wildcard.
  expect(onSearch.mock.calls).toEqual([['']]);
  expect(onClear).toHaveBeenCalledTimes(2);
});

/**
 * Feeds the searched term back as the initial value, as a page does that keeps its term in state.
 */
function Page() {
  const [term, setTerm] = useState('');
  return <TextSearchInput searchOnTextChange initialValue={term} onSearch={setTerm} />;
}

it('leaves what is being typed as it is when the page hands back what it searched for', async () => {
  await render(<Page />);
  const field = screen.getByPlaceholderText('Search...');
  await fireEvent.changeText(field, 'High ');
  // The search hands out 'High' without the blank. It comes back equal to the trimmed text, so the
  // field keeps 'High '.
  await act(() => jest.runAllTimers());
  expect(field.props.value).toBe('High ');
});
