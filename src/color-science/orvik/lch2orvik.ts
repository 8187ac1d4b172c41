import type { Lch } from '../Lab';
import { orvikNotationTable } from './orvikData';
import { encodeHueString, twoDigits } from './orvikHue';
import type { OrvikTableRow } from './tabulateNotations';

/** "2050-Y90R" in its parts. */
export interface OrvikNotationParts {
  blackness: string;
  chroma: string;
  hue: string;
}

/** A value that is measured on a colour of the table, and the part of the notation that goes with it. */
interface Reference {
  measured: number;
  notated: number;
}

/** Below it a colour has no hue that one could name. */
const leastChromaticness = 1.5;

const toPercents = (value: number) => twoDigits(Math.min(99, Math.max(0, Math.round(value))));

/** The `count` nearest items, the nearest first. Of equally near ones the earlier goes first. */
function nearest<Item>(items: readonly Item[], count: number, distanceTo: (item: Item) => number): Item[] {
  const found: { item: Item; distance: number }[] = [];
  for (const item of items) {
    const distance = distanceTo(item);
    if (found.length === count && distance >= found[count - 1].distance) continue;
    const place = found.findIndex((other) => distance < other.distance);
    found.splice(place < 0 ? found.length : place, 0, { item, distance });
    found.length = Math.min(found.length, count);
  }
  return found.map(({ item }) => item);
}

/** Reads the line from `a`, the nearer reference, to `b`, or its continuation by no more than its own length. */
function estimate(value: number, a: Reference, b: Reference): number {
  if (a.measured === b.measured) return a.notated;
  const fraction = Math.min(1, Math.abs(a.measured - value) / Math.abs(a.measured - b.measured));
  const isBetween = value > a.measured !== value > b.measured;
  return a.notated + fraction * (isBetween ? b.notated - a.notated : a.notated - b.notated);
}

/** Two angles on both sides of the circle's seam, brought side by side. */
function besideEachOther(a: number, b: number): [number, number] {
  if (a < 30 && b > 300) return [a + 360, b];
  return a > 300 && b < 30 ? [a, b + 360] : [a, b];
}

function estimateHue(h: number, a: Reference, b: Reference): number {
  const [measuredA, measuredB] = besideEachOther(a.measured, b.measured);
  const [notatedA, notatedB] = besideEachOther(a.notated, b.notated);
  const angle = estimate(
    measuredA > a.measured && h < 30 ? h + 360 : h,
    { measured: measuredA, notated: notatedA },
    { measured: measuredB, notated: notatedB },
  );
  return angle > 360 ? angle - 360 : angle;
}

/** Right beside an elementary hue, a step towards the next one isn't worth naming. */
function nameHue(angle: number): string {
  const isElementary =
    angle < 1.5 || [90, 180, 270].some((elementary) => angle >= elementary - 1 && angle < elementary + 1);
  const percents = isElementary ? 100 * Math.round(angle / 90) : Math.round(angle / 0.9);
  return encodeHueString(100 + (percents % 400));
}

/** Reads the notation off the colours of the table that come closest. */
export function lchToOrvikParts(
  { L, c, h, illuminant, observer }: Lch,
  table: readonly OrvikTableRow[] = orvikNotationTable(),
): OrvikNotationParts {
  if (illuminant !== 'D65' || observer !== 'TEN_DEGREE') {
    throw new Error('Invalid Illuminant/Observer for Orvik conversion');
  }
  const candidates = nearest(table, 3, (row) => (row[4] - L) ** 2 + (row[5] - c) ** 2 + (row[6] - h) ** 2);
  const referencesFor = (value: number, measuredAt: number, notatedAt: number) => {
    const [a, b = a] = nearest(candidates, 2, (row) => Math.abs(row[measuredAt] - value)).map((row) => ({
      measured: row[measuredAt],
      notated: row[notatedAt],
    }));
    return [a, b] as const;
  };

  const blackness = toPercents(estimate(L, ...referencesFor(L, 4, 0)));
  const chromaticness = estimate(c, ...referencesFor(c, 5, 1));
  if (chromaticness < leastChromaticness) return { blackness, chroma: '00', hue: 'N' };
  const hue = nameHue(estimateHue(h, ...referencesFor(h, 6, 3)));
  return { blackness, chroma: toPercents(chromaticness), hue };
}

export const joinOrvikParts = ({ blackness, chroma, hue }: OrvikNotationParts): string =>
  `${blackness}${chroma}-${hue}`;

/** Names a colour by its closest notation, such as "2050-Y90R". It must stand under D65 and 10°. */
export const lch2orvik = (lch: Lch): string => joinOrvikParts(lchToOrvikParts(lch));
