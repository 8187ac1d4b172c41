import FontAwesome from '@expo/vector-icons/FontAwesome';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { TextInput, type TextInputInstance } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { Input } from './Input';
import { PaddedIcon } from './PaddedIcon';
import { PasswordInput } from './PasswordInput';

const { content, contentSubtle } = themeProvider.colors.primaryInput;
const glyphColor = () => screen.UNSAFE_getByType(PaddedIcon).props.color;

beforeAll(FontAwesome.loadFont);

it('shows the focus on its glyph and then tells the caller', () => {
  const onFocus = jest.fn();
  render(<Input icon="user" placeholder="Email" onFocus={onFocus} />);
  expect(glyphColor()).toBe(contentSubtle);
  fireEvent(screen.getByPlaceholderText('Email'), 'focus');
  expect(glyphColor()).toBe(content);
  expect(onFocus).toHaveBeenCalledTimes(1);
  fireEvent(screen.getByPlaceholderText('Email'), 'blur');
  expect(glyphColor()).toBe(contentSubtle);
});

it('hands out the field itself and focuses it from its frame', () => {
  const field = createRef<TextInputInstance>();
  render(<Input ref={field} icon="user" autoCapitalize="words" placeholder="Name" />);
  expect(field.current).toBe(screen.UNSAFE_getByType(TextInput).instance);
  const focus = jest.spyOn(field.current as TextInputInstance, 'focus');
  fireEvent.press(screen.UNSAFE_getByType(PaddedIcon));
  expect(focus).toHaveBeenCalledTimes(1);
  expect(screen.getByPlaceholderText('Name').props.autoCapitalize).toBe('words');
});

it('stays masked whatever the caller asks for', () => {
  render(<PasswordInput secureTextEntry={false} multiline placeholder="Password" />);
  expect(screen.getByPlaceholderText('Password').props).toMatchObject({
    secureTextEntry: true,
    multiline: false,
  });
});
