/*
 * Gathers the user's color format, light, observer, ink profile and batch, and turns a color into
 * rows of text and a hex value. A Lab that matches the search result goes before the color's own.
 * CMYK values come from an asynchronous conversion, so the rows are built again once these arrive.
 */
import { useSearchResultMatchingLab } from '@/app/hooks/SearchResultProvider';
import { useCMYKProfileAndIntent, useColorMode, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorProvider } from '@/color/ColorProvider';
import { deriveColorReadoutValues, resolveDerivedReadoutLab } from '@/color/readout/deriveColorReadoutValues';
import { formatColorReadout, type ReadoutRow } from '@/color/readout/formatColorReadout';
import { useCmykValues } from './useCmykValues';

interface ColorReadout {
  rows: ReadoutRow[];
  hex?: string;
}

/** A color's values in the user's format; none without a color. */
export function useColorReadout(color: ColorProvider | undefined): ColorReadout {
  const format = useColorMode();
  const [illuminant, observer] = useIlluminantAndObserver();
  const [profile, intent] = useCMYKProfileAndIntent();
  const batch = useTargetBatch();
  const matchingLab = useSearchResultMatchingLab();

  // Fixed to D50 and 2°, whatever light and observer the user chose; these affect only the Lab
  // read further down.
  const fallbackLab = (provider: ColorProvider) => provider.labColor('D50', 'TWO_DEGREE', { batch });
  // Called on every render, before the return for a missing color, since hooks must keep their
  // order. Without a color or in another format it gets undefined and converts nothing.
  const cmyk = useCmykValues(
    color && format === 'cmyk'
      ? resolveDerivedReadoutLab(matchingLab, () => fallbackLab(color)).toIlluminant('D50')
      : undefined,
    profile,
    intent,
  );
  if (!color) return { rows: [] };
  const lab = matchingLab ?? color.labColor(illuminant, observer, { batch });
  const derived = deriveColorReadoutValues({
    format,
    matchingLab,
    // Passed as functions, so that the spectrum and the fallback Lab are worked out only if they
    // are called for.
    spectrum: () => color.spectrum({ batch }),
    fallbackLab: () => fallbackLab(color),
    cmyk,
  });
  return { rows: formatColorReadout({ format, lab, ...derived }), hex: lab.hex() };
}
