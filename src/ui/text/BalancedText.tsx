/*
 * Searches for a box width by trying: the text is laid out, `useTextLines` reports its lines,
 * `nextBalance` works out the next width from them, and drawing with that width can bring another
 * report. The caller's own line handler hears of these tries too, not just of the last.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextProps, View, type ViewStyle } from 'react-native';
import { type BalanceOptions, nextBalance, startBalance } from './balanceText';
import { editionTypeface } from './editionTypeface';
import { PlainText } from './PlainText';
import { type TextLinesHandler, useTextLines } from './useTextLines';

interface BalancedTextProps extends Omit<TextProps, 'onTextLayout'>, Partial<BalanceOptions> {
  children?: string;
  containerStyle?: StyleProp<ViewStyle>;
  onTextLayout?: TextLinesHandler;
}

/** Narrows its box until the last line is no orphan. */
export function BalancedText({
  children: text,
  minLastLineRatio = 0.33,
  maxIterations = 10,
  widthStep = 20,
  minWidth = 175,
  containerStyle,
  onTextLayout,
  style,
  ...props
}: BalancedTextProps) {
  const [state, setState] = useState({ text, balance: startBalance });
  // Set while rendering, so a new text starts from the first balance and isn't shown in the width
  // found for the old one.
  if (state.text !== text) setState({ text, balance: startBalance });

  const options = { minLastLineRatio, maxIterations, widthStep, minWidth };
  // The update reads text and balance from the latest state, so a report never brings back a
  // balance that has since been reset.
  const lineProps = useTextLines((lines) => {
    onTextLayout?.(lines);
    setState(({ text, balance }) => ({ text, balance: nextBalance(balance, lines, options) }));
  });
  // `containerStyle` comes last, so a `maxWidth` in it would override the one found.
  return (
    <View style={[styles.box, { maxWidth: state.balance.maxWidth }, containerStyle]}>
      <PlainText {...props} {...lineProps} style={[editionTypeface(), style]}>
        {text}
      </PlainText>
    </View>
  );
}

/**
 * Lets the box shrink to its text instead of stretching across the parent.
 */
const styles = StyleSheet.create({ box: { alignSelf: 'flex-start' } });
