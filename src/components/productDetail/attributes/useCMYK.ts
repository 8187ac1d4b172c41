/*
 * Computes the inks of a color under D50 and 2° and shapes them as one table row. The row builder
 * stands apart so that a placeholder row can have the same title and columns.
 */
import { useCMYKProfileAndIntent } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorProvider } from '@/color/ColorProvider';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { toFixedText } from '@/lib/toFixedText';
import { useCmykValues } from '@/ui/color/useCmykValues';

const inks = ['C', 'M', 'Y', 'K'];

/**
 * Texts match inks by position, so they must come in the order C, M, Y, K.
 */
export const cmykRow = (texts: readonly string[]): FilterDescriptor => ({
  k: 'D50 2˚ CMYK',
  vals: inks.map((k, index) => ({ k, v: texts[index] })),
});

/** The inks of a color in the user's printing profile; null until they are known. */
export function useCMYK(color?: ColorProvider | null): FilterDescriptor | null {
  const [profile, intent] = useCMYKProfileAndIntent();
  const batch = useTargetBatch();
  const cmyk = useCmykValues(color?.labColor('D50', 'TWO_DEGREE', { batch }), profile, intent);
  return cmyk ? cmykRow(cmyk.map((value) => toFixedText(value, 2))) : null;
}
