import { type GlossItem, glossOf } from './glossOf';
import { sheenBandOf, sheenMappings } from './sheenBand';

/** Where a gloss stands on a strip on which all bands are equally wide; `xPos` goes from 0 to 1. */
export function computeActiveGlossSegment(wrapper: GlossItem | null | undefined) {
  const gloss = glossOf(wrapper);
  if (gloss === undefined) return { activeIndex: -1, activeName: wrapper ? '' : '-', xPos: 0.5 };
  const { index, name, share } = sheenBandOf(gloss);
  return { activeIndex: index, activeName: name, xPos: (index + share) / sheenMappings.length };
}
