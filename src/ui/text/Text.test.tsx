/*
 * Renders the text components with a sample string and compares the flattened style that reaches
 * the screen with what the theme prescribes. The table covers the order in which competing
 * properties win, the defaults of each form and the caller's `style`; a separate test switches the
 * edition. Expected values come from the same theme object that the components read, so a changed
 * theme needs no change here.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, type TextStyle } from 'react-native';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { AlternateText } from './AlternateText';
import { Header } from './Header';
import { Text } from './Text';
import type { TextProps } from './themedText';

const { colors, textSizes } = themeProvider;
const sample = 'Colors';
const styleOfSample = () => StyleSheet.flatten(screen.getByText(sample).props.style);

// Puts `isPelmont` back, which would otherwise add a typeface to later tests.
afterEach(() => jest.restoreAllMocks());

const ofHeader: TextStyle = {
  color: colors.primary.content,
  fontSize: textSizes.medium,
  fontWeight: 'bold',
  textAlign: 'center',
};
const { contentSubtle } = colors.primary;

it.each<[name: string, typeof Text, TextProps, TextStyle]>([
  ['nothing set', Text, {}, {}],
  ['primary before primaryButton', Text, { primary: true, primaryButton: true }, { color: ofHeader.color }],
  ['huge before other sizes', Text, { large: true, medium: true, huge: true }, { fontSize: textSizes.huge }],
  ['0 counts as absent', Text, { textSize: 0, padding: 0, large: true }, { fontSize: textSizes.large }],
  ['header', Header, {}, ofHeader],
  [
    'header in another color',
    Header,
    { color: 'red', textAlign: 'left' },
    { ...ofHeader, color: 'red', textAlign: 'left' },
  ],
  ['bold alternate text', AlternateText, { bold: true }, { ...ofHeader, color: contentSubtle }],
  ["the caller's style wins", Header, { style: { fontSize: 3 } }, { ...ofHeader, fontSize: 3 }],
])('%s', async (_, Form, props, expected) => {
  await render(<Form {...props}>{sample}</Form>);
  // `toEqual` passes over keys that are undefined, so `{}` matches a style in which nothing was
  // resolved.
  expect(styleOfSample()).toEqual(expected);
  expect(screen.getByText(sample).props.allowFontScaling).toBe(false);
});

it('has the typeface of the Pelmont edition', async () => {
  jest.replaceProperty(themeManager, 'isPelmont', true);
  await render(<Text>{sample}</Text>);
  expect(styleOfSample().fontFamily).toBe('PO Tarpline VF');
});
