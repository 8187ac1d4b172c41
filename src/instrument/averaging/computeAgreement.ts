import { mean } from '@/color-science/statistics';

export type AgreementZone = 'agree' | 'varied' | 'rescan';

/** How much the scans of a series differ in one quantity. */
export interface AgreementMetric {
  zone: AgreementZone;
  min: number;
  max: number;
  avg: number;
  spread: number;
  /** 1 for full agreement, 0 for none. */
  knob01: number;
  /** The values, in the order of the scans. */
  points: readonly number[];
}

export interface ScanAgreement {
  /** Distances to the average, in CIEDE2000 units. */
  color: AgreementMetric;
  /** In gloss units; absent unless two scans have a gloss. */
  gloss?: AgreementMetric;
  zone: AgreementZone;
  verdict: 'agree' | 'colorVaried' | 'glossVaried' | 'rescan';
}

// Spreads from which on scans no longer agree, should be repeated, and have nothing in common.
const COLOR_AGREE_MAX = 1;
const COLOR_VARIED_MAX = 3;
const COLOR_KNOB_MAX = 4;
const GLOSS_AGREE_MAX = 2;
const GLOSS_VARIED_MAX = 5;
const GLOSS_KNOB_MAX = 8;

function zoneOf(spread: number, agreeMax: number, variedMax: number): AgreementZone {
  if (spread < agreeMax) return 'agree';
  return spread < variedMax ? 'varied' : 'rescan';
}

function toMetric(
  points: readonly number[],
  agreeMax: number,
  variedMax: number,
  knobMax: number,
): AgreementMetric {
  const [min, max] = points.length > 0 ? [Math.min(...points), Math.max(...points)] : [0, 0];
  const spread = max - min;
  const zone = zoneOf(spread, agreeMax, variedMax);
  return { zone, min, max, avg: mean(points), spread, knob01: Math.max(0, 1 - spread / knobMax), points };
}

function verdictOf(color: AgreementZone, gloss?: AgreementZone): ScanAgreement['verdict'] {
  if (color === 'rescan' || gloss === 'rescan') return 'rescan';
  if (gloss === 'varied') return 'glossVaried';
  return color === 'varied' ? 'colorVaried' : 'agree';
}

const zoneOfVerdict = {
  agree: 'agree',
  colorVaried: 'varied',
  glossVaried: 'varied',
  rescan: 'rescan',
} as const;

export function computeAgreement({
  colorDeltas,
  glossValues = [],
}: {
  colorDeltas: readonly number[];
  glossValues?: readonly number[];
}): ScanAgreement {
  const color = toMetric(colorDeltas, COLOR_AGREE_MAX, COLOR_VARIED_MAX, COLOR_KNOB_MAX);
  const gloss =
    glossValues.length > 1
      ? toMetric(glossValues, GLOSS_AGREE_MAX, GLOSS_VARIED_MAX, GLOSS_KNOB_MAX)
      : undefined;
  const verdict = verdictOf(color.zone, gloss?.zone);
  return { color, gloss, zone: zoneOfVerdict[verdict], verdict };
}
