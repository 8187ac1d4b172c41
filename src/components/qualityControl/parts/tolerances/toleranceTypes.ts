/*
 * Lists the tolerance types that can be chosen and gives the limits with which each begins. The
 * types are built once, as the module loads, and drafts then carry these same objects. The limits
 * follow from the kind of a type, for gloss also from the statistic.
 */
import { isOKLab } from '@/qc/settings/conditions';
import { defaultGlossLimits } from '@/qc/settings/gloss';
import type { ToleranceEntry, ToleranceType } from '@/qc/settings/QCJobStepSettings';

export const deltaTypes: readonly ToleranceType[] = (
  ['de_2000', 'de_76', 'de_94_gfx', 'de_94_textiles', 'de_cmc_11', 'de_cmc_21'] as const
).map((metric) => ({ kind: 'deltaE', metric }));

const cartesian = ['L', 'a', 'b'] as const;
const polar = ['C', 'H'] as const;
const inks = ['C', 'M', 'Y', 'K', 'dE'] as const;

type Channels = typeof cartesian | typeof polar;

/**
 * Spreading an undefined space adds no key, so L of CIE Lab is just kind and channel, while L of
 * OKLab also has space 'oklab'.
 */
const components = (channels: Channels, space?: 'oklab'): ToleranceType[] =>
  channels.map((channel) => ({ kind: 'component', channel, ...(space && { space }) }));

export const colorSpaces = [
  { id: 'lab', title: 'CIE Lab', types: components(cartesian) },
  { id: 'lch', title: 'CIE LCH', types: components(polar) },
  { id: 'oklab', title: 'OKLab', types: components(cartesian, 'oklab') },
  { id: 'oklch', title: 'OKLCh', types: components(polar, 'oklab') },
  { id: 'cmyk', title: 'CMYK', types: inks.map((channel): ToleranceType => ({ kind: 'cmyk', channel })) },
] as const;

export const glossType: ToleranceType = { kind: 'gloss' };

/** The limits with which a new entry begins. */
export function defaultLimits(
  type: ToleranceType,
  stat: ToleranceEntry['stat'],
): { warn: number; fail: number } {
  switch (type.kind) {
    case 'deltaE':
      return { warn: 1.5, fail: 2.25 };
    case 'component':
      // Both families have the kind 'component', but lightness in OKLab runs from 0 to 1 instead
      // of 0 to 100, so a limit of 1.5 would exceed its whole range.
      return isOKLab(type) ? { warn: 0.015, fail: 0.03 } : { warn: 1.5, fail: 2.25 };
    case 'cmyk':
      return type.channel === 'dE' ? { warn: 3, fail: 5 } : { warn: 2, fail: 4 };
    case 'gloss':
      return defaultGlossLimits[stat];
  }
}
