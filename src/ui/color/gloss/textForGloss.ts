/*
 * Names the paint finish of a color by its gloss, with separate texts for no color and for a color
 * without gloss.
 */
import { strings } from '@/i18n/strings';
import { type GlossItem, glossOfSelectedColor } from './glossOf';
import { sheenBandOf } from './sheenBand';

/** The finish that a color's gloss makes. */
export function textForGloss(
  wrapper: GlossItem | null | undefined,
  textWithoutGloss = strings.pelmont.gloss_unavailable,
): string {
  if (!wrapper) return '-';
  const gloss = glossOfSelectedColor(wrapper);
  // Only undefined counts as missing, so a gloss of 0 still gets a band: it is raised to 0.01,
  // which lies in the first one.
  return gloss === undefined ? textWithoutGloss : sheenBandOf(gloss).name;
}
