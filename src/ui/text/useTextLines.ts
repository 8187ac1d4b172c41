import { useEffect, useRef, useState } from 'react';
import { textLines } from '@/platform/textLines';
import type { TextLine, TextLinesProps } from '@/platform/textLines/types';

export type TextLinesHandler = (lines: TextLine[]) => void;

/** What a text takes so that `onLines` hears of its laid-out lines after every layout. */
export function useTextLines(onLines: TextLinesHandler): TextLinesProps {
  const latest = useRef(onLines);
  useEffect(() => {
    latest.current = onLines;
  });
  // Measured anew whenever these properties change, so they never do.
  const [props] = useState(() => textLines((lines) => latest.current(lines)));
  return props;
}
