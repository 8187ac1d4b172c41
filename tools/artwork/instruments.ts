/*
 * Describes the artwork's instruments as data: a stack of colored bands, a light and, for some, a
 * button, a power button and a picture on the front. Most of an entry is numbers and colors that
 * an importing module turns into shapes; libraryManager.ts, for one, hands entries to `standing`
 * and `scanning`. Only the front is ready-made SVG text, built by two helpers around x = 0 in the
 * instrument's own coordinates. The entries are built once, when the module loads, and are shared
 * by whoever imports them.
 */
import type { Band, Instrument } from './Instrument';

const white = '#eef1f4';
const silver = '#c9d0d7';
const graphite = '#3b4149';
const black = '#24282d';
/**
 * Orange, gold, teal and navy also stand as literals in logos.ts, where they color marks and
 * lettering. A change here doesn't reach those.
 */
const orange = '#f6a04d';
const gold = '#f4b223';
const blue = '#3d9bff';
const teal = '#5b9aa9';
const navy = '#1e2959';

/**
 * In each entry the second radius of a band equals the first radius of the next, so the outline
 * has no step. The bands of `brantix2` run 96 to 108, 108 to 100, 100 to 100 and 100 to 112.
 * Whoever changes one radius at a joint has to change its neighbour too.
 */
const band = (height: number, radii: [number, number], color: string, isRibbed = false): Band => ({
  height,
  radii,
  color,
  isRibbed,
});

/**
 * Centered on x = 0, with `y` as the upper edge. For `display(48, 78, 84, …)` the panel spans -39
 * to 39 and 48 to 132, the colored field 56 to 98, and the grey bar starts at 48 + 42 + 16 = 106.
 * The gloss comes last so that it lies over everything; its gradient is defined in light.ts.
 */
const display = (y: number, width: number, height: number, color: string) =>
  `<rect x="${-width / 2}" y="${y}" width="${width}" height="${height}" rx="9" fill="#0e1216"/>
  <rect x="${-width / 2 + 8}" y="${y + 8}" width="${width - 16}" height="${height * 0.5}" rx="4" fill="${color}"/>
  <rect x="${-width / 2 + 8}" y="${y + height * 0.5 + 16}" width="${width * 0.5}" height="5" rx="2.5" fill="#8d97a2"/>
  <rect x="${-width / 2}" y="${y}" width="${width}" height="${height}" rx="9" fill="url(#gloss)" opacity=".6"/>`;

/**
 * The shape reaches 17 units above and below `y` and 12 to either side, so `y` is its middle:
 * `drop(78, …)` covers 61 to 95.
 */
const drop = (y: number, color: string) =>
  `<path transform="translate(0 ${y})" d="M0-17c8 10 12 16 12 22a12 12 0 0 1-24 0c0-6 4-12 12-22z" fill="${color}"/>`;

/**
 * Two entries share this body and differ only in the color of the two upper bands in the list.
 */
const proBody = (color: string): Instrument => ({
  bands: [
    band(10, [74, 82], color),
    band(150, [82, 82], color),
    band(12, [82, 82], orange),
    band(44, [82, 66], black),
  ],
  light: blue,
  front: display(48, 78, 84, '#d9624a'),
});

/**
 * `satisfies` checks each entry against `Instrument` yet keeps the exact keys, so a misspelt
 * `instruments.brantix9` fails to compile. A plain `Record<string, Instrument>` annotation would
 * accept it.
 */
export const instruments = {
  colorZephor: {
    bands: [
      band(12, [70, 80], white),
      band(96, [80, 80], white),
      band(12, [80, 80], orange),
      band(26, [80, 70], graphite),
    ],
    light: blue,
    button: silver,
    front: drop(78, orange),
  },
  colorZephor1v2: {
    bands: [
      band(10, [66, 74], graphite),
      band(110, [74, 80], graphite),
      band(10, [80, 80], orange),
      band(28, [80, 66], black),
    ],
    light: blue,
    front: drop(82, orange),
  },
  colorZephor2: {
    bands: [
      band(12, [62, 72], white),
      band(130, [72, 72], white),
      band(26, [72, 84], silver),
      band(34, [84, 84], graphite, true),
    ],
    light: '#6cdd5a',
    button: silver,
  },
  colorZephor3: {
    bands: [
      band(10, [76, 86], white),
      band(120, [86, 78], white),
      band(10, [78, 78], blue),
      band(30, [78, 86], silver),
      band(34, [86, 80], graphite, true),
    ],
    light: '#6cdd5a',
    button: silver,
    hasPowerButton: true,
    front: drop(84, blue),
  },
  colorZephorPro: proBody(graphite),
  colorZephorProLight: proBody(silver),
  brantix1: {
    bands: [
      band(12, [112, 124], graphite),
      band(64, [124, 124], graphite),
      band(10, [124, 124], gold),
      band(34, [124, 104], black),
    ],
    light: '#6cdd5a',
  },
  brantix2: {
    bands: [
      band(12, [96, 108], silver),
      band(96, [108, 100], silver),
      band(10, [100, 100], gold),
      band(46, [100, 112], graphite),
    ],
    light: '#6cdd5a',
    button: white,
  },
  brantix3: {
    bands: [
      band(12, [84, 94], graphite),
      band(136, [94, 94], graphite),
      band(10, [94, 94], gold),
      band(46, [94, 78], black),
    ],
    light: '#6cdd5a',
    front: display(50, 92, 76, '#4f9d8f'),
  },
  vandrelMatch: {
    bands: [
      band(12, [70, 80], white),
      band(74, [80, 80], white),
      band(34, [80, 80], navy),
      band(24, [80, 70], silver),
    ],
    light: blue,
    button: silver,
  },
  vandrelMatchPro: {
    bands: [
      band(12, [62, 72], white),
      band(120, [72, 72], white),
      band(12, [72, 72], navy),
      band(22, [72, 88], silver),
      band(40, [88, 88], navy, true),
    ],
    light: '#6cdd5a',
    button: silver,
    front: drop(84, navy),
  },
  tolvane: {
    bands: [
      band(12, [76, 86], white),
      band(112, [86, 80], white),
      band(70, [80, 80], teal),
      band(34, [80, 88], graphite, true),
    ],
    light: '#6cdd5a',
    button: teal,
    hasPowerButton: true,
    front: drop(82, teal),
  },
} satisfies Record<string, Instrument>;
