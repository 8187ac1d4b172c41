import type { TextLayoutEvent } from 'react-native';

export interface TextLine {
  /** In points, as laid out. */
  width: number;
  text: string;
}

/** What a text component takes so that it reports its laid-out lines after every layout. */
export interface TextLinesProps {
  // biome-ignore lint/suspicious/noExplicitAny: the toolkit's ref differs by platform.
  ref?: (element: any) => void;
  onTextLayout?: (event: TextLayoutEvent) => void;
}

export type TextLines = (listener: (lines: TextLine[]) => void) => TextLinesProps;
