import { type RefObject, useEffect, useRef } from 'react';
import type { Text } from 'react-native';
import { type TextLine, textLines } from '@/platform/textLines';

export type TextLinesHandler = (lines: readonly TextLine[]) => void;

/** Reports the laid-out lines of a text after every layout. The text takes the answered properties. */
export function useTextLines(onLines: TextLinesHandler): { ref: RefObject<Text | null> } {
  const ref = useRef<Text>(null);
  const latest = useRef(onLines);
  useEffect(() => {
    latest.current = onLines;
  });
  useEffect(() => {
    if (ref.current) return textLines(ref.current, (lines) => latest.current(lines));
  }, []);
  return { ref };
}
