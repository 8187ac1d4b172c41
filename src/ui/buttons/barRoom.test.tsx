/*
 * Checks that a page pads its end by the height of its floating bar only on Android and only while
 * the keyboard is open. The keyboard and the layout are both played by the test, since neither
 * happens by itself here.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { setHost } from '@/platform/host';
import { keyboard } from '@/platform/keyboard';
import { OuterWrapper } from '../pagePrimitives';
import { FloatingActionBar } from './FloatingActionBar';

it.each([
  ['android', 71],
  ['ios', undefined],
] as const)(
  'the room that a page on %s keeps for its floating buttons above the keyboard: %s',
  async (os, room) => {
    setHost({ os });
    // The reset drops the calls of the case before, so that `lastCall` below belongs to this
    // render.
    const onKeyboard = jest.spyOn(keyboard, 'onChange').mockReset().mockReturnValue(jest.fn());
    await render(
      <OuterWrapper testID="page">
        <FloatingActionBar>
          <Text>Save</Text>
        </FloatingActionBar>
      </OuterWrapper>,
    );
    const paddingOfPage = () => StyleSheet.flatten(screen.getByTestId('page').props.style).paddingBottom;
    const bar = screen.getByText('Save').parent?.parent;
    if (bar)
      await fireEvent(bar, 'layout', {
        nativeEvent: { layout: { width: 320, height: 71 } },
      });
    // Knowing the height of the bar is not enough: with the keyboard closed the page keeps no
    // room.
    expect(paddingOfPage()).toBeUndefined();

    // The first argument of the latest subscription is the listener. It is looked up again for
    // each change, because a new render may have subscribed anew.
    await act(async () => onKeyboard.mock.lastCall?.[0](true));
    expect(paddingOfPage()).toBe(room);
    await act(async () => onKeyboard.mock.lastCall?.[0](false));
    expect(paddingOfPage()).toBeUndefined();
  },
);
