import { useState } from 'react';

/** How long a text may get. Other pages take longer ones than the usual, which can be edited here too. */
export function useMaxLength(text: string, usual: number): number {
  const [longest, setLongest] = useState(usual);
  if (text.length > longest) setLongest(text.length);
  return longest;
}
