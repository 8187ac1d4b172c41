/*
 * Checks that the list moves its mark only after `onPressItem` has answered, and not when the
 * answer is `false`. The test holds each answer back and gives it by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SingleSelectionSetting } from './SingleSelectionSetting';

/**
 * Gives the positions of the checked rows, so `[0]` means that A alone is marked.
 */
const chosen = () =>
  screen
    .getAllByRole('radio')
    .flatMap((row, index) => (row.props.accessibilityState?.checked ? [index] : []));

it('marks a choice once the caller has accepted it', async () => {
  let answer = (_isAccepted: boolean) => {};
  const onPressItem = () =>
    new Promise<boolean>((resolve) => {
      // Each press makes a new promise, so `answer` belongs to the latest one.
      answer = resolve;
    });
  const data = ['A', 'B', 'C'].map((id) => ({ id, title: id, selected: id === 'A' }));
  await render(<SingleSelectionSetting route={{ params: { title: 'Letter', data, onPressItem } }} />);

  await fireEvent.press(screen.getByText('B'));
  expect(chosen()).toEqual([0]);
  await act(async () => answer(false));
  expect(chosen()).toEqual([0]);

  await fireEvent.press(screen.getByText('C'));
  await act(async () => answer(true));
  expect(chosen()).toEqual([2]);
});
