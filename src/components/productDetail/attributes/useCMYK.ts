import { useCMYKProfileAndIntent } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorProvider } from '@/color/ColorProvider';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { useCmykValues } from '@/ui/color/useCmykValues';

/** The inks of a color in the user's printing profile; null until they are known. */
export function useCMYK(color?: ColorProvider | null): FilterDescriptor | null {
  const [profile, intent] = useCMYKProfileAndIntent();
  const batch = useTargetBatch();
  const cmyk = useCmykValues(color?.labColor('D50', 'TWO_DEGREE', { batch }), profile, intent);
  if (!cmyk) return null;
  const names = ['C', 'M', 'Y', 'K'];
  return {
    k: 'D50 2˚ CMYK',
    vals: names.map((k, index) => ({ k, v: (cmyk[index] ?? 0).toFixed(2) })),
  };
}
