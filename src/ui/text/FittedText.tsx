/*
 * Searches for a font size, and then a width or replacement text, by trying. Each layout reports
 * its lines through `useTextLines`, `nextFit` turns them into the next fit, and drawing that one
 * can bring another report. A different text or starting size begins the search anew. Through
 * `onFontSize` and `maxFontSize` a parent can bring texts that stand side by side to the same
 * size.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, type TextProps, View } from 'react-native';
import { editionTypeface } from './editionTypeface';
import { type Fit, type FitOptions, nextFit, startFit } from './fitText';
import { PlainText } from './PlainText';
import { type TextLinesHandler, useTextLines } from './useTextLines';

interface FittedTextProps extends Omit<TextProps, 'onTextLayout'>, Partial<Omit<FitOptions, 'text'>> {
  children?: string;
  /**
   * Wins over a `fontSize` in `style`; without either the search starts at 14.
   */
  initialFontSize?: number;
  /** What a text beside this one has shrunk to. */
  maxFontSize?: number;
  /** Hears of each size that is tried. */
  onFontSize?: (fontSize: number) => void;
  onTextLayout?: TextLinesHandler;
}

/** Shrinks until the text has no more than `maxLines` lines, then evens the lines out. */
export function FittedText({
  children: text,
  style,
  maxLines = 2,
  initialFontSize,
  maxFontSize = Number.POSITIVE_INFINITY,
  minFontSize = 10,
  fontSizeStep = 1,
  balance = true,
  minLastLineRatio = 0.33,
  maxWidthReduction = 60,
  bottomHeavy = false,
  onFontSize,
  onTextLayout,
  ...props
}: FittedTextProps) {
  const fontSize = initialFontSize ?? StyleSheet.flatten(style)?.fontSize ?? 14;
  // Joins both things that restart the search, so one comparison notices either: `14 Total`
  // differs from `16 Total`. Changes to the other options don't restart it.
  const subject = `${fontSize} ${text}`;
  const [state, setState] = useState({ subject, fit: startFit(fontSize) });
  if (state.subject !== subject) setState({ subject, fit: startFit(fontSize) });

  const options = {
    text,
    maxLines,
    minFontSize,
    fontSizeStep,
    balance,
    minLastLineRatio,
    maxWidthReduction,
    bottomHeavy,
  };
  // Used for drawing and for `nextFit` alike, so lines are judged at the size they were drawn in:
  // a fit of 18 under a limit of 16 counts as 16.
  const limited = (fit: Fit) => ({ ...fit, fontSize: Math.min(fit.fontSize, maxFontSize) });
  const lineProps = useTextLines((lines) => {
    onTextLayout?.(lines);
    setState(({ subject, fit }) => ({ subject, fit: nextFit(limited(fit), lines, options) }));
  });
  const fit = limited(state.fit);
  // Calls the newest `onFontSize`, while the effect below runs only for a new size and not for
  // each new function.
  const reportFontSize = useEffectEvent((size: number) => onFontSize?.(size));
  // Runs after the first render too, so the caller also hears the starting size.
  useEffect(() => reportFontSize(fit.fontSize), [fit.fontSize]);
  // The found size comes after `style`, or a `fontSize` in there would undo the shrinking.
  return (
    <View style={[styles.box, { maxWidth: fit.maxWidth ?? '100%' }]}>
      <PlainText {...props} {...lineProps} style={[editionTypeface(), style, { fontSize: fit.fontSize }]}>
        {fit.replacement ?? text}
      </PlainText>
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignSelf: 'flex-start' } });
