/*
 * Brings saved items, scans and found products into one shape that the picker can list, each with
 * a hex value, a title and a subtitle. The caller supplies `HexOf`, so one rule for color
 * conditions serves the three kinds. `listColors` then joins the user's colors with the products.
 */
import type { ColorProvider } from '@/color/ColorProvider';
import type { Scan } from '@/color/Scan';
import { topMatchOf } from '@/components/history/topMatchOf';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';

export interface PickableColor {
  /**
   * Identifies the entry in lists; `listColors` keeps one entry for each key.
   */
  key: string;
  hex: string;
  title: string;
  subtitle: string;
}

/** As the color looks under the user's conditions. */
export type HexOf = (color: ColorProvider) => string;

/**
 * The subtitle never repeats a name or code used as title. Name 'Sky' with code 'S1' gives 'Sky'
 * and 'S1'; code 'S1' alone gives 'S1' and the hex value.
 */
function textsOf(item: PaletteItem, hex: string): [title: string, subtitle: string] {
  const [brand, code, name] = [item.brand(), item.code(), item.name()];
  if (brand) return [brand, code || name || hex];
  if (!code) return [name || hex, hex];
  const title = name || code;
  return [title, code === title ? hex : code];
}

/** Saved pictures have no color. */
export function ofSavedItem(item: PaletteItem, hexOf: HexOf): PickableColor[] {
  if (item.colors().length === 0) return [];
  const hex = hexOf(item.selectedColor());
  const [title, subtitle] = textsOf(item, hex);
  return [{ key: item.uuid, hex, title, subtitle }];
}

/** The closest product that was found for a scan, else the color itself. */
export const getScanDisplayLabel = (scan: Scan, hex: string): string =>
  topMatchOf(scan)?.scanHistoryTitle() || hex;

export function ofScan(scan: Scan, hexOf: HexOf): PickableColor {
  const hex = hexOf(scan);
  const title = getScanDisplayLabel(scan, hex);
  // An empty subtitle makes the card leave out that line, so the hex value isn't shown twice.
  return { key: scan.uuid, hex, title, subtitle: title === hex ? '' : hex };
}

export function ofProduct({ productWithSelectedColor }: ProductSearchResult, hexOf: HexOf): PickableColor[] {
  const { product } = productWithSelectedColor;
  const color = productWithSelectedColor.selectedColor();
  if (!color) return [];
  const hex = hexOf(color);
  const helper = new ThemedAttrHelper(product);
  const [name, code, vendor] = [helper.name(), helper.code(), helper.vendor()];
  // With a name it reads 'vendor · code', less what is missing. Without a name the code becomes
  // the title and the vendor stands here; if neither part is left, the hex value does.
  const subtitle = (name ? [vendor, code] : [code && vendor]).filter(Boolean).join(' · ') || hex;
  return [{ key: product.uuid || hex, hex, title: name || code || vendor || hex, subtitle }];
}

/** What the user has, as far as it holds the text, then the products that were found. */
export function listColors(
  own: readonly PickableColor[],
  found: readonly PickableColor[],
  text: string,
): PickableColor[] {
  const wanted = text.toLowerCase();
  const matching = own.filter(({ title, subtitle, hex }) =>
    [title, subtitle, hex].some((line) => line.toLowerCase().includes(wanted)),
  );
  // Of entries with the same key the earlier one wins, but at the place of the later. Own [a, b]
  // and found [a2, c], where a and a2 share a key, reverse to c, a2, b, a; the map keeps c, a, b,
  // which reverses to b, a, c.
  const byKey = new Map([...matching, ...found].reverse().map((color) => [color.key, color]));
  return [...byKey.values()].reverse();
}
