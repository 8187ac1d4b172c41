import type { TextLine } from '@/platform/textLines/types';
import { lastLineRatio, widestLine } from './lineWidths';

export interface FitOptions {
  text?: string;
  maxLines: number;
  minFontSize: number;
  fontSizeStep: number;
  balance: boolean;
  minLastLineRatio: number;
  maxWidthReduction: number;
  bottomHeavy: boolean;
}

export interface Fit {
  fontSize: number;
  /** Nothing until the box is narrowed. */
  maxWidth?: number;
  /** The text with a line break of our own. */
  replacement?: string;
  isBalanced: boolean;
  passes: number;
  /** The width of the widest line in the first pass. */
  widestLine?: number;
}

const maxPasses = 20;
const narrowingStep = 15;

export const startFit = (fontSize: number): Fit => ({ fontSize, isBalanced: false, passes: 0 });

/** What to draw after a layout gave these lines. A change leads to another layout. */
export function nextFit(fit: Fit, lines: readonly TextLine[], options: FitOptions): Fit {
  if (fit.passes >= maxPasses) return fit.isBalanced ? fit : { ...fit, isBalanced: true };
  const next = { ...fit, passes: fit.passes + 1, widestLine: fit.widestLine ?? widestLine(lines) };

  if (lines.length > options.maxLines) {
    const fontSize = fit.fontSize - options.fontSizeStep;
    return fontSize >= options.minFontSize ? { ...next, fontSize } : { ...next, isBalanced: true };
  }
  if (options.bottomHeavy && lines.length === 2 && !fit.replacement && options.text) {
    return { ...next, isBalanced: true, replacement: breakBottomHeavy(options.text, lines) };
  }
  if (options.balance && !options.bottomHeavy && lines.length >= 2 && !fit.isBalanced) {
    const maxWidth = (fit.maxWidth ?? next.widestLine ?? 0) - narrowingStep;
    const minWidth = (next.widestLine ?? 200) - options.maxWidthReduction;
    if (lastLineRatio(lines) < options.minLastLineRatio && maxWidth >= minWidth) return { ...next, maxWidth };
  }
  return { ...next, isBalanced: true };
}

/** Moves as few words as possible down, so that the second line has at least as many letters as the first. */
function breakBottomHeavy(text: string, [first, second]: readonly TextLine[]): string | undefined {
  if (second.width >= first.width) return undefined;
  const words = text.split(' ');
  for (let count = first.text.trimEnd().split(' ').length - 1; count >= 1; count--) {
    const head = words.slice(0, count).join(' ');
    const tail = words.slice(count).join(' ');
    if (tail.length >= head.length) return `${head}\n${tail}`;
  }
  return undefined;
}
