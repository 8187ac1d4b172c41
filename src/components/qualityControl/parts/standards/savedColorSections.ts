import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { groupBy } from '@/lib/groupBy';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';

export interface SavedColor {
  item: PaletteItem;
  /** The first one names it. */
  lines: string[];
}

export interface SavedColorSection {
  title: string;
  data: SavedColor[];
}

/** All of them are put in order again with each page that comes, so each is named once. */
const named = new WeakMap<PaletteItem, SavedColor>();

function colorOf(item: PaletteItem): SavedColor {
  const color = named.get(item) ?? { item, lines: ThemedAttrHelper.paletteItemDisplayStrings(item) };
  named.set(item, color);
  return color;
}

const compare = (a: string, b: string) => (a < b ? -1 : Number(a > b));

/** Saved colours by folder. With a term those that have it, and all of a folder that has it itself. */
export function savedColorSections(
  folders: readonly Palette[],
  items: readonly PaletteItem[],
  term = '',
): SavedColorSection[] {
  const wanted = term.toLowerCase();
  const has = (...texts: string[]) => texts.some((text) => text.toLowerCase().includes(wanted));
  const colors = items.filter(({ image }) => !image).map(colorOf);
  const inFolder = groupBy(colors, ({ item }) => item.paletteID);
  return folders
    .map(({ uuid, name, notes }) => {
      const isFound = has(name, notes);
      return {
        title: name || 'Name?',
        data: (inFolder.get(uuid) ?? [])
          .filter(({ lines: [first = '', ...others] }) => isFound || has(first, others.join(' ')))
          .sort((a, b) => compare(a.lines[0] ?? '', b.lines[0] ?? '')),
      };
    })
    .filter(({ data }) => data.length > 0)
    .sort((a, b) => compare(a.title.toLowerCase(), b.title.toLowerCase()));
}
