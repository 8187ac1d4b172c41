/*
 * Keeps the texts in memory, gone when the process ends.
 */
import type { SavedState } from './savedState.types';

const texts = new Map<string, string>();

export const savedState: SavedState = {
  read: (name) => texts.get(name),
  write: (name, text) => void texts.set(name, text),
};
