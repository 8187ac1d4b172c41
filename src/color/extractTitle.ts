/**
 * Gives the first non-empty text among name, code, first title line and fallback; empty text
 * counts as missing.
 */
export interface TitledItem {
  name(): string | undefined;
  code(): string | null | undefined;
  multiLineTitle(): string[];
}

export const extractTitle = (item: TitledItem, fallback = 'Product'): string =>
  item.name() || item.code() || item.multiLineTitle()[0] || fallback;
