import { Lab } from '@/color-science/Lab';
import { colorWord } from './colorWord';
import { firstWords, places } from './nameWords';

export interface NamedColor {
  name: string;
  hex: string;
}

/** These steps through a cube leave no gaps between the points, so that there is a paint near every colour. */
const steps = [0.8191725, 0.6710436, 0.5497005];

/** Like the range of a paint maker: all hues alike, mostly light and muted. */
function colorAt(index: number): string {
  const [lightness, hue, chroma] = steps.map((step) => ((index + 1) * step) % 1);
  const L = 98 - 80 * lightness ** 1.45;
  const h = 360 * hue;
  // Warm pigments are the strongest, and near white and black there is little chroma.
  const strongest = 60 + 18 * Math.cos(((h - 45) / 180) * Math.PI);
  const c = strongest * Math.min(1, (100 - L) / 18, L / 40) * chroma ** 1.3;
  return Lab.fromLCH({ L, c, h }).toHex();
}

const pairCount = firstWords.length * places.length;

/** Gives each colour a name of its own, of which neighbours share the last word at most. */
function nameColors(hexes: readonly string[]): NamedColor[] {
  const names = new Set<string>();
  let pair = 0;
  return hexes.map((hex) => {
    const word = colorWord(Lab.fromHex(hex));
    for (let tries = 0; tries < pairCount; tries++) {
      // The lengths of the two lists have no common divisor, so every pair has its turn.
      pair++;
      const name = `${firstWords[pair % firstWords.length]} ${places[pair % places.length]} ${word}`;
      if (names.has(name)) continue;
      names.add(name);
      return { name, hex };
    }
    throw new Error(`There are more colours called "${word}" than pairs of words for them.`);
  });
}

/** So many colours, the same ones each time. */
export const sampleColors = (count: number): NamedColor[] =>
  nameColors(Array.from({ length: count }, (_, index) => colorAt(index)));
