/*
 * Converts a colour's D65, 10° Lab through LCH into Orvik notation, as parts or as joined text.
 */
import { joinOrvikParts, lchToOrvikParts, type OrvikNotationParts } from '@/color-science/orvik/lch2orvik';
import type { ColorProvider } from '../ColorProvider';

type LabSource = Pick<ColorProvider, 'labColor'>;

/** Nothing for a colour that an instrument has measured under 2° only. */
export function colorToClosestOrvikNotation(
  color: LabSource,
  batch?: string | null,
): OrvikNotationParts | undefined {
  const lab = color.labColor('D65', 'TEN_DEGREE', { batch });
  // The returned Lab may have another observer than the one asked for, so it is checked before
  // conversion; the string form passes the undefined on.
  return lab.observer === 'TEN_DEGREE' ? lchToOrvikParts(lab.toLCH()) : undefined;
}

/** Such as "2050-Y90R". */
export function colorToClosestOrvikNotationString(
  color: LabSource,
  batch?: string | null,
): string | undefined {
  const parts = colorToClosestOrvikNotation(color, batch);
  return parts && joinOrvikParts(parts);
}
