import { useState } from 'react';

export interface SharedTextSize {
  /** All texts. When one changes, each begins anew. */
  texts: string;
  size: number;
  shrinkTo: (size: number) => void;
}

/** One size for several fitted texts: the smallest that any of them needs. */
export function useSharedTextSize(fullSize: number, list: readonly (string | undefined)[]): SharedTextSize {
  const texts = list.join('\n');
  const [state, setState] = useState({ texts, size: fullSize });
  if (state.texts !== texts) setState({ texts, size: fullSize });
  const shrinkTo = (size: number) =>
    setState((latest) => (size < latest.size ? { ...latest, size } : latest));
  return { ...state, shrinkTo };
}
