/*
 * Checks what Input and PasswordInput promise their callers: the color of the glyph, the handlers,
 * the ref, the masking and the digits read from number pads. The last of these lies in TextField
 * and is reached here through Input.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { Input } from './Input';
import { PasswordInput } from './PasswordInput';

const { content, contentSubtle } = themeProvider.colors.primaryInput;
/**
 * Finds the icon, which is a character in a text element. It is the only match, because a
 * placeholder is a prop of the field and not a text of its own.
 */
const glyph = () => screen.getByText(/./);

// Until its font is loaded, the icon renders an empty text, which the pattern for glyphs wouldn't
// match.
beforeAll(FontAwesome.loadFont);

it('shows the focus on its glyph and then tells the caller', async () => {
  const onFocus = jest.fn();
  await render(<Input icon="user" placeholder="Email" onFocus={onFocus} />);
  expect(glyph()).toHaveStyle({ color: contentSubtle });
  await fireEvent(screen.getByPlaceholderText('Email'), 'focus');
  expect(glyph()).toHaveStyle({ color: content });
  expect(onFocus).toHaveBeenCalledTimes(1);
  await fireEvent(screen.getByPlaceholderText('Email'), 'blur');
  expect(glyph()).toHaveStyle({ color: contentSubtle });
});

it('hands out the field itself and focuses it from its frame', async () => {
  const field = createRef<TextInputInstance>();
  await render(<Input ref={field} icon="user" autoCapitalize="words" placeholder="Name" />);
  // The ref has to hold the text field and not the frame or the touchable around it.
  expect(field.current).toHaveProperty('props.placeholder', 'Name');
  const focus = jest.spyOn(field.current as TextInputInstance, 'focus');
  // The glyph has no handler of its own, so the press goes up to the touchable around the frame.
  await fireEvent.press(glyph());
  expect(focus).toHaveBeenCalledTimes(1);
  // The default is 'none'; the caller's value wins because the props are spread after it.
  expect(screen.getByPlaceholderText('Name').props.autoCapitalize).toBe('words');
});

it('stays masked whatever the caller asks for', async () => {
  await render(<PasswordInput secureTextEntry={false} multiline placeholder="Password" />);
  expect(screen.getByPlaceholderText('Password').props).toMatchObject({
    secureTextEntry: true,
    multiline: false,
  });
});

// The Arabic digits begin at 0660 and the Persian ones at 06f0, so the remainder by 16 is the
// digit: 0661 gives 1 and 06f9 gives 9. The last row keeps its Arabic digit, because only keyboard
// types that end in 'pad' are converted.
it.each([
  ['Arabic', 'decimal-pad', '\u0661\u066b\u0665', '1.5'],
  ['Persian', 'number-pad', '\u06f0\u06f9', '09'],
  ['Arabic', 'default', '\u0661', '\u0661'],
] as const)('reads what phones type: %s, %s', async (_, keyboardType, typed, text) => {
  const onChangeText = jest.fn();
  await render(<Input keyboardType={keyboardType} onChangeText={onChangeText} placeholder="Limit" />);
  await fireEvent.changeText(screen.getByPlaceholderText('Limit'), typed);
  expect(onChangeText).toHaveBeenCalledWith(text);
});
