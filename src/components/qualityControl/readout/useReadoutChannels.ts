import type { ColorProvider } from '@/color/ColorProvider';
import { cachedLabColor, cachedOKLabColor, cachedOKLChColor } from '@/color/cachedColors';
import { standInConditions } from '@/color/delta/standInConditions';
import { formatUsesConditions } from '@/color/readout/colorFormats';
import { formatColorReadout, type ReadoutRow } from '@/color/readout/formatColorReadout';
import type { QCJobSettings } from '@/qc/records/QCJob';
import { resolveEntryConditions } from '@/qc/settings/conditions';
import { conditionsLabel } from '@/qc/settings/toleranceLabels';
import { useCmykValues } from '@/ui/color/useCmykValues';

interface ReadoutInput {
  source?: ColorProvider;
  /** What the colour is held against. */
  standard?: ColorProvider;
  /** Of the part; those of the job come first. */
  illuminant?: string;
  observer?: string;
  batch?: string | null;
  settings?: QCJobSettings;
}

/** A colour as its job writes colours, with the conditions at the end where they aren't those of the job. */
export function useReadoutChannels({
  source,
  standard,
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

  const wanted = resolveEntryConditions(
    { illuminant: settings?.illuminant ?? undefined, observer: settings?.observer ?? undefined },
    { illuminant, observer },
  );
  const compared = [source, standard].flatMap((color) => (color ? { color, batch } : []));
  const standIn = formatUsesConditions(format) ? standInConditions(compared, wanted) : undefined;
  const conditions = standIn ?? wanted;
  const rows = formatColorReadout({
    format,
    lab: cachedLabColor(source, conditions.illuminant, conditions.observer, batch),
    okLab: format === 'oklab' ? cachedOKLabColor(source, 'TEN_DEGREE', batch) : undefined,
    okLch: format === 'oklch' ? cachedOKLChColor(source, 'TEN_DEGREE', batch) : undefined,
    cmyk,
  });
  return standIn ? [...rows, { label: conditionsLabel(standIn), value: '' }] : rows;
}
