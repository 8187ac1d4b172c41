import type { ColorProvider } from '@/color/ColorProvider';

interface Selection {
  selectedColor(): ColorProvider | null | undefined;
}

/** A colour, or something that has one of its colours selected. */
export type ColorItem = ColorProvider | Selection | { productWithSelectedColor: Selection };

export function extractColorProvider(item: ColorItem | null | undefined): ColorProvider | null {
  if (!item) return null;
  if ('productWithSelectedColor' in item) return item.productWithSelectedColor.selectedColor() ?? null;
  return 'selectedColor' in item ? (item.selectedColor() ?? null) : item;
}
