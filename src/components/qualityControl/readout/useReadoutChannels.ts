/*
 * Turns a colour into labelled rows in the format of its job, or in Lab if the job names none. The
 * wanted conditions are resolved first, then readSource settles whether the colour is read with
 * others, alone, or under the standard conditions instead. The readings go to formatColorReadout,
 * and a last row names the conditions if others had to stand in.
 */
import type { ColorProvider } from '@/color/ColorProvider';
import {
  measuredLab,
  readAlone,
  type SharedBatch,
  sharedBatch,
  type WantedBatch,
} from '@/color/delta/sharedBatch';
import { formatUsesConditions } from '@/color/readout/colorFormats';
import { formatColorReadout, type ReadoutRow } from '@/color/readout/formatColorReadout';
import { standardConditions } from '@/color-science/conditions';
import type { QCJobSettings } from '@/qc/records/QCJob';
import { resolveEntryConditions } from '@/qc/settings/conditions';
import { conditionsLabel } from '@/qc/settings/toleranceLabels';
import { useCmykValues } from '@/ui/color/useCmykValues';

interface ReadoutInput {
  source?: ColorProvider;
  /** All colours that are compared, this one among them. */
  compared?: readonly ColorProvider[];
  /** The conditions of the part; those of the job come first. */
  illuminant?: string;
  observer?: string;
  batch?: string | null;
  settings?: QCJobSettings;
}

function readSource({ source, compared }: ReadoutInput, wanted: WantedBatch): SharedBatch {
  if (compared) return sharedBatch(compared, wanted);
  // Without a source there is nothing to look up, so it counts as known and no conditions stand
  // in.
  const isKnown = !source || measuredLab(source, wanted, wanted.batch ?? undefined);
  const standIn = isKnown ? undefined : standardConditions;
  return { ...readAlone({ ...wanted, ...standIn }), standIn };
}

/** A colour as its job writes colours, with the conditions at the end where they aren't those of the job. */
export function useReadoutChannels(input: ReadoutInput): ReadoutRow[] {
  const { source, batch, settings } = input;
  const format = settings?.colorFormat ?? 'lab';
  const wanted = resolveEntryConditions(
    { illuminant: settings?.illuminant ?? undefined, observer: settings?.observer ?? undefined },
    input,
  );
  const { labOf, labUnder, okLabOf, okLchOf, standIn } = readSource(input, { ...wanted, batch });
  // The inks are reckoned from Lab under the standard conditions, whatever conditions the job
  // wants.
  const printed = source && format === 'cmyk' ? labUnder(standardConditions, source) : undefined;
  const cmyk = useCmykValues(printed, settings?.cmykProfile ?? undefined, settings?.cmykIntent ?? undefined);
  // Must stay below useCmykValues: React needs the same hooks in every render, also while there is
  // no source.
  if (!source) return [];

  const rows = formatColorReadout({
    format,
    lab: labOf(source),
    okLab: format === 'oklab' ? okLabOf(source) : undefined,
    okLch: format === 'oklch' ? okLchOf(source) : undefined,
    cmyk,
  });
  return standIn && formatUsesConditions(format)
    ? [...rows, { label: conditionsLabel(standIn), value: '' }]
    : rows;
}
