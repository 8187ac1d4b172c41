/*
 * Shares one SavedColors, kept in state so the context value never changes; the effect returns
 * what ends its listening on unmount.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { SavedColors, SavedColorsContext } from './SavedColors';

/** Lets every view below know what is saved. */
export function PaletteDataProvider({ children }: PropsWithChildren) {
  const [savedColors] = useState(() => new SavedColors());
  useEffect(() => savedColors.follow(), [savedColors]);
  return <SavedColorsContext value={savedColors}>{children}</SavedColorsContext>;
}
