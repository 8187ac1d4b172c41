/*
 * Checks what LimitFields shows and reports while its fields are focused, typed in and left. Page
 * plays the parent that holds the texts, and copies them to a module variable at each render, so
 * that a test can compare the stored text with the one on screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { LimitFields } from './LimitFields';
import type { LimitTexts } from './limits';

let texts: LimitTexts;

function Page() {
  const [typed, setTyped] = useState<LimitTexts>({ warn: '1.5', fail: '2.25' });
  texts = typed;
  return <LimitFields texts={typed} onChange={setTyped} />;
}

it('keeps a limit that was only touched, also when the next field is touched at the same moment', async () => {
  await render(<Page />);
  const [warn, fail] = [screen.getByDisplayValue('1.5'), screen.getByDisplayValue('2.25')];
  await fireEvent(warn, 'focus');
  expect([warn.props.value, texts.warn]).toEqual(['', '1.5']);
  // Both handlers run in one act, so the focus is handled before the blur has led to a new render.
  await act(() => {
    warn.props.onBlur();
    fail.props.onFocus();
  });
  await fireEvent.changeText(fail, '4');
  expect(texts).toEqual({ warn: '1.5', fail: '4' });
  // A field left empty returns to 2.25, which it held when touched, not to the 4 typed in between.
  await fireEvent.changeText(fail, '');
  await fireEvent(fail, 'blur');
  expect(texts).toEqual({ warn: '1.5', fail: '2.25' });
});

it('shows what is typed at the moment of the touch', async () => {
  await render(<Page />);
  const warn = screen.getByDisplayValue('1.5');
  await act(() => {
    warn.props.onChangeText('1');
    warn.props.onFocus();
  });
  expect([warn.props.value, texts.warn]).toEqual(['1', '1']);
});
