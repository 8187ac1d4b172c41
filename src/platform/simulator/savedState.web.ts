/*
 * Keeps the texts in `localStorage` under prefixed keys; a missing one reads as undefined.
 */
import type { SavedState } from './savedState.types';

const keyOf = (name: string) => `simulator.${name}`;

export const savedState: SavedState = {
  read: (name) => localStorage.getItem(keyOf(name)) ?? undefined,
  write: (name, text) => localStorage.setItem(keyOf(name), text),
};
