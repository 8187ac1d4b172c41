import type { ColorProvider } from '@/color/ColorProvider';
import { cachedLabColor, cachedOKLabColor, cachedOKLChColor } from '@/color/cachedColors';
import { formatColorReadout, type ReadoutRow } from '@/color/readout/formatColorReadout';
import type { QCJobSettings } from '@/qc/records/QCJob';
import { resolveEntryConditions } from '@/qc/settings/conditions';
import { useCmykValues } from '@/ui/color/useCmykValues';

interface ReadoutInput {
  source?: ColorProvider;
  /** Of the part; those of the job come first. */
  illuminant?: string;
  observer?: string;
  batch?: string | null;
  settings?: QCJobSettings;
}

/** A colour as its job writes colours. */
export function useReadoutChannels({
  source,
  illuminant,
  observer,
  batch = null,
  settings,
}: ReadoutInput): ReadoutRow[] {
  const format = settings?.colorFormat ?? 'lab';
  const printed =
    source && format === 'cmyk' ? cachedLabColor(source, 'D50', 'TWO_DEGREE', batch) : undefined;
  const cmyk = useCmykValues(printed, settings?.cmykProfile ?? undefined, settings?.cmykIntent ?? undefined);
  if (!source) return [];

  const conditions = resolveEntryConditions(
    { illuminant: settings?.illuminant ?? undefined, observer: settings?.observer ?? undefined },
    { illuminant, observer },
  );
  return formatColorReadout({
    format,
    lab: cachedLabColor(source, conditions.illuminant, conditions.observer, batch),
    okLab: format === 'oklab' ? cachedOKLabColor(source, 'TEN_DEGREE', batch) : undefined,
    okLch: format === 'oklch' ? cachedOKLChColor(source, 'TEN_DEGREE', batch) : undefined,
    cmyk,
  });
}
