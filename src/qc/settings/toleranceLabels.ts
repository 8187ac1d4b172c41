/*
 * Makes the texts by which limits are shown, and tells how many decimals their values need. Labels
 * are put together from a type, a statistic and conditions, and pieces that are empty are left out
 * with their separator. Labels for cards put the colour space before those for rows, and subtitles
 * add the profile for printing.
 */
import { profileFileLabel } from '@/color/cmyk/profileFileLabel';
import { ColorDelta, type DeltaFormula } from '@/color-science/ColorDelta';
import { observerText } from '@/color-science/conditions';
import { strings } from '@/i18n/strings';
import { isOKLab } from './conditions';
import type { ToleranceEntry, ToleranceType } from './QCJobStepSettings';

interface LabelOptions {
  /** Whether the part is judged by one scan, which needs no statistics. */
  singleScan?: boolean;
}

const separator = ' · ';

/**
 * The Record type makes the compiler ask for a label when a formula is added.
 */
const metricLabels: Record<DeltaFormula, string> = {
  de_2000: 'ΔE 2000',
  de_76: 'ΔE 76',
  de_94_gfx: 'ΔE 94 (Graphics)',
  de_94_textiles: 'ΔE 94 (Textiles)',
  de_cmc_11: 'ΔE CMC 1:1',
  de_cmc_21: 'ΔE CMC 2:1',
  de_ok: 'ΔE OKLab',
};

export function toleranceTypeLabel(entry: ToleranceType): string {
  switch (entry.kind) {
    case 'deltaE':
      return metricLabels[entry.metric];
    case 'component':
      // The asterisk belongs to the CIE channels, so lightness is ΔL* there and ΔL in OKLab.
      return `Δ${entry.channel}${isOKLab(entry) ? '' : '*'}`;
    case 'cmyk':
      return entry.channel === 'dE' ? 'ΔCMYK' : `Δ${entry.channel}`;
    case 'gloss':
      return 'ΔGU';
  }
}

/**
 * Undefined where the label of the type names the space already, as ΔE OKLab and ΔCMYK do.
 */
function spaceOf(entry: ToleranceEntry): string | undefined {
  // Chroma and hue are polar coordinates, so their space is named LCh instead of Lab.
  const isPolar = entry.kind === 'component' && (entry.channel === 'C' || entry.channel === 'H');
  switch (entry.kind) {
    case 'deltaE':
      return isOKLab(entry) ? undefined : 'CIE Lab';
    case 'component':
      if (isOKLab(entry)) return isPolar ? 'OKLCh' : 'OKLab';
      return isPolar ? 'CIE LCH' : 'CIE Lab';
    case 'cmyk':
      return entry.channel === 'dE' ? undefined : 'CMYK';
    case 'gloss':
      return 'Gloss';
  }
}

const withSpace = (entry: ToleranceEntry, label: string): string =>
  [spaceOf(entry), label].filter(Boolean).join(' ');

function toleranceStatLabel({ stat }: Pick<ToleranceEntry, 'stat'>): string {
  const { tolerance_stat_centroid, tolerance_stat_max } = strings.quality_control;
  return stat === 'centroid' ? tolerance_stat_centroid : tolerance_stat_max;
}

/**
 * Empty unless both are there, as one condition alone doesn't say how a colour was seen.
 */
export const conditionsLabel = ({
  illuminant,
  observer,
}: Pick<ToleranceEntry, 'illuminant' | 'observer'>): string =>
  illuminant && observer ? `${illuminant}/${observerText(observer)}` : '';

export function conditionsSuffix(entry: Pick<ToleranceEntry, 'illuminant' | 'observer'>): string {
  const conditions = conditionsLabel(entry);
  // Without conditions the empty text is returned as it is, so no separator is left at the end.
  return conditions && separator + conditions;
}

/**
 * For a single scan the statistic becomes false and is filtered out: ΔE 2000 · D65/10° instead of
 * ΔE 2000 · Centroid · D65/10°.
 */
export const toleranceRowLabel = (entry: ToleranceEntry, { singleScan }: LabelOptions = {}): string =>
  [toleranceTypeLabel(entry), !singleScan && toleranceStatLabel(entry), conditionsLabel(entry)]
    .filter(Boolean)
    .join(separator);

/**
 * Keeps the statistic even for a single scan, as it takes no options. Gloss for the worst scan
 * gives ΔGU max.
 */
export function toleranceRowLabelShort(entry: ToleranceEntry): string {
  const type = entry.kind === 'deltaE' ? ColorDelta.symbol(entry.metric) : toleranceTypeLabel(entry);
  return `${type} ${entry.stat === 'centroid' ? 'x̄' : 'max'}${conditionsSuffix(entry)}`;
}

export const toleranceCardTitle = (entry: ToleranceEntry): string =>
  withSpace(entry, toleranceTypeLabel(entry));

export const toleranceCardLabel = (entry: ToleranceEntry, options?: LabelOptions): string =>
  withSpace(entry, toleranceRowLabel(entry, options));

export function toleranceCardSubtitle(entry: ToleranceEntry, { singleScan }: LabelOptions = {}): string {
  // A profile is shown only together with its intent; with either missing, this part of the
  // subtitle is left out.
  const isPrinted = entry.kind === 'cmyk' && entry.profileId && entry.intent;
  return [
    !singleScan && toleranceStatLabel(entry),
    conditionsLabel(entry),
    isPrinted && [profileFileLabel(entry.profileId ?? ''), entry.intent].join(separator),
  ]
    .filter(Boolean)
    .join(separator);
}

/** Decimals of its values and limits. */
export function toleranceValueDigits(entry?: ToleranceEntry): 0 | 2 | 4 {
  switch (entry?.kind) {
    case 'deltaE':
    case 'component':
      // Differences in OKLab are about a hundredth of those in CIE Lab, so they need two more
      // decimals to show as much.
      return isOKLab(entry) ? 4 : 2;
    case 'cmyk':
    // Without an entry the digits are those of ordinary colour values.
    case undefined:
      return 2;
    case 'gloss':
      return 0;
  }
}

/**
 * Typed by kind, so that a new kind can't be added without choosing its domain.
 */
const domains: Record<ToleranceType['kind'], 'gloss' | 'color'> = {
  deltaE: 'color',
  component: 'color',
  cmyk: 'color',
  gloss: 'gloss',
};

export const toleranceDomain = ({ kind }: Pick<ToleranceEntry, 'kind'>) => domains[kind];
