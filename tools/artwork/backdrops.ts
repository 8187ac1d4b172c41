import { hues } from './harmonies';
import type { Look } from './Look';
import { at, ellipse } from './light';
import { plate } from './phone';
import { collection, compared, scanned } from './screens';

// What lies behind the phone on a getting-started page. Dark and light grounds both carry it.

/** A soft light in the edition's color. */
export const halo = ({ accent }: Look) =>
  `<circle cx="195" cy="255" r="190" fill="${accent}" fill-opacity=".14"/><circle cx="195" cy="255" r="146" fill="${accent}" fill-opacity=".12"/>`;

const strip = (shades: string[]) =>
  `<rect x="-27" y="-250" width="54" height="250" rx="10" fill="#000" fill-opacity=".3" filter="url(#soft)"/>
  ${plate(-27, -250, 54, 250, '#fbfbf9', 10)}
  ${shades.map((shade, row) => plate(-22, -245 + row * 50, 44, 46, shade, row === 0 ? 6 : 2)).join('')}`;

/** Strips of a paint maker's fan deck, each from light to deep. */
export const fanDeck = () =>
  deck.map((shades, place) => at(176, 310, strip(shades), 0.82, 24 + place * 17)).join('');

const deck = [
  ['#f8ecc9', '#f2d793', '#e6b95c', '#c9943a'],
  ['#f8e0cb', '#efbd95', '#e09562', '#c07242'],
  ['#f3d5cb', '#e3a18c', '#c8654a', '#94433a'],
  ['#ecd3dc', '#d3a0b2', '#ad6a84', '#7f4560'],
];

/** The two compared colors, overlapping behind the phone. */
export const twoColors = `<circle cx="118" cy="220" r="116" fill="${scanned}"/><circle cx="272" cy="290" r="116" fill="${compared}"/>
  <circle cx="118" cy="220" r="116" fill="url(#top)" opacity=".45"/><circle cx="272" cy="290" r="116" fill="url(#top)" opacity=".45"/>`;

/** Samples on both sides; those that pass the filter keep their color. */
export const filteredSamples = (
  [
    [18, 96, true],
    [38, 168, false],
    [18, 240, false],
    [38, 312, true],
    [18, 384, false],
    [306, 128, false],
    [326, 200, true],
    [306, 272, false],
    [326, 344, true],
    [306, 416, false],
  ] as const
)
  .map(([x, y, passes], index) => {
    const color = collection[index];
    return passes
      ? `<rect x="${x}" y="${y + 4}" width="46" height="54" rx="9" fill="#000" fill-opacity=".35" filter="url(#soft)"/>${plate(x, y, 46, 54, color, 9)}`
      : `<rect x="${x + 1.5}" y="${y + 1.5}" width="43" height="51" rx="8" fill="${color}" fill-opacity=".14" stroke="#8d97a2" stroke-opacity=".7" stroke-width="2" stroke-dasharray="6 5"/>`;
  })
  .join('');

/** All hues around the phone. */
export const hueRing = hues
  .map((hue, hour) => {
    const length = (2 * Math.PI * 172) / hues.length;
    return `<circle cx="195" cy="255" r="172" fill="none" stroke="${hue}" stroke-width="30" stroke-dasharray="${length - 5} ${2 * Math.PI * 172}" transform="rotate(${hour * 30 - 90} 195 255)"/>`;
  })
  .join('');

/** Earlier colors on both sides, the older the smaller. */
export const trail = [58, 74, 90, 106, 122, 238, 254, 270, 286, 302]
  .map((degrees, age) => {
    const angle = (degrees * Math.PI) / 180;
    const radius = 20 - age;
    const [x, y] = [195 + Math.sin(angle) * 162, 255 - Math.cos(angle) * 190];
    return ellipse(x, y, radius, radius, `fill="${collection[age]}"`);
  })
  .join('');
