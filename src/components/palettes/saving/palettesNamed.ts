import type { Palette } from '@/datastore/records/Palette';

/** A page of folders that no account fills. */
export const allPalettes = 10_000;

/** Who saves a colour looks for a folder by its name only. */
export function palettesNamed(palettes: readonly Palette[], text: string): readonly Palette[] {
  const searched = text.replace('*', '').toLowerCase();
  return palettes.filter(({ name }) => name.toLowerCase().includes(searched));
}
