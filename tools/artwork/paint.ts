/*
 * Draws the pictures that have to do with paint: glazed tiles, running and pouring paint, color
 * cards and an empty search. Some building blocks, namely the can, the card and the fan, are
 * exported, and libraryManager.ts uses the last two. Shapes are first filled with flat color and
 * then overlaid with the gradients from light.ts, so these drawings need that block in their
 * document. Sample colors come from `collection`, while paint and tiles have fixed ones.
 */
import type { Drawing, Drawings } from './Drawing';
import { at, ellipse } from './light';
import { plate, words } from './phone';
import { collection } from './screens';

/** A glazed calibration tile in its frame. */
const tile = (color: string): Drawing => ({
  width: 200,
  height: 200,
  svg: `<rect x="26" y="32" width="148" height="148" rx="18" fill="#000" fill-opacity=".5" filter="url(#soft)"/>
    ${plate(18, 14, 164, 164, '#d5dae0', 20)}<rect x="18" y="14" width="164" height="164" rx="20" fill="url(#top)"/>
    <rect x="33" y="29" width="134" height="134" rx="10" fill="${color}" stroke="#000" stroke-opacity=".25" stroke-width="2"/>
    <rect x="33" y="29" width="134" height="134" rx="10" fill="url(#gloss)"/>`,
  pixelsPerUnit: 2,
});

/** Streams from the top edge, each as long as `length` and rounded at its end. */
const stream = (x: number, width: number, length: number, color: string) =>
  `<path d="M${x - width * 0.9}-5C${x - width / 2} 4 ${x - width / 2} 14 ${x - width / 2} 24V${length}a${width / 2} ${width / 2} 0 0 0 ${width} 0V24c0-10 0-20 ${width * 0.4}-29z" fill="${color}"/>
  <path d="M${x - width * 0.22} 20V${length - 2}" stroke="#fff" stroke-opacity=".4" stroke-width="${width * 0.12}" stroke-linecap="round"/>`;

/**
 * Middle, width and length of each stream. The rounded end adds half the width: the longest
 * reaches 140 + 14 = 154, just inside the picture's height of 160.
 */
const drips: [number, number, number][] = [
  [22, 26, 92],
  [58, 20, 54],
  [92, 28, 128],
  [128, 20, 70],
  [162, 26, 104],
  [198, 22, 48],
  [232, 28, 140],
  [268, 20, 82],
  [302, 26, 58],
  [336, 24, 116],
  [370, 24, 74],
];
/**
 * Matched to `drips` by index, so both lists need the same length and order.
 */
const dripColors = [
  '#5b9aa9',
  '#e0a458',
  '#c8654a',
  '#f0d9a8',
  '#2c4a63',
  '#7fa58a',
  '#d9a3a0',
  '#8a6f9e',
  '#e17000',
  '#1292db',
  '#b71234',
];

/**
 * The plates along the top are 46 wide but at most 36 apart, so they overlap into a closed band
 * from 0 to 394, beyond the picture's 390. The streams follow in a second pass; in a single one,
 * each plate would cover part of the stream before it.
 */
const paintDrips = `${drips
  .map(([x, ,], index) => plate(x - 22, -4, 46, 16, dripColors[index], 0))
  .join(
    '',
  )}${drips.map(([x, width, length], index) => stream(x, width, length, dripColors[index])).join('')}`;

/** An open can, its rim's middle at the origin. */
export const can = (paint: string, label: string) =>
  `<path d="M-64 0V108a64 17 0 0 0 128 0V0z" fill="#cfd6dd"/><path d="M-64 34V88a64 17 0 0 0 128 0V34a64 17 0 0 1-128 0z" fill="${label}"/>
  <path d="M-64 0V108a64 17 0 0 0 128 0V0z" fill="url(#round)"/>
  ${ellipse(0, 0, 67, 19, 'fill="#e4e9ee" stroke="#9aa3ad" stroke-width="1.5"')}${ellipse(0, 1, 59, 15, `fill="${paint}"`)}${ellipse(0, 1, 59, 15, 'fill="url(#top)" opacity=".5"')}`;

/** A card of 72 by 92 with a sample of one color. */
export const colorCard = (color: string) =>
  `<rect y="5" width="72" height="92" rx="12" fill="#000" fill-opacity=".35" filter="url(#soft)"/>${plate(0, 0, 72, 92, '#fff', 12)}
  <path d="M0 60V12A12 12 0 0 1 12 0h48a12 12 0 0 1 12 12v48z" fill="${color}"/>${words(10, 70, 40, '#6b747e', 5)}${words(10, 80, 26, '#b5bac0', 4)}`;

/**
 * The can turns about the middle of its rim, so the opening stays at 176, 108 while the body
 * swings up to the left. The stream is painted over the rim and ends at y = 262, the middle of the
 * puddle, so that it seems to run into it. Puddle, paint and stream have to keep the same color.
 */
const paintPour = `${ellipse(176, 262, 92, 24, 'fill="#5b9aa9"')}${ellipse(176, 262, 92, 24, 'fill="url(#top)" opacity=".5"')}
  ${at(176, 108, can('#5b9aa9', '#2c4a63'), 0.9, 112)}
  <path d="M176 114C178 130 164 142 158 158c-3 8-2 18-2 28v76a14 5 0 0 0 28 0V150c0-14 4-26 2-36z" fill="#5b9aa9"/>
  <path d="M176 158v92" stroke="#fff" stroke-opacity=".45" stroke-width="4" fill="none" stroke-linecap="round"/>`;

/**
 * The middle card hangs 14 lower than its neighbours. The lens is painted over the cards but lets
 * them show through, and the cross shares its center at 124, 104.
 */
const noSearchResults = `${[0, 1, 2]
  .map(
    (row) =>
      `<rect x="${26 + row * 62}" y="${70 + (row % 2) * 14}" width="52" height="68" rx="8" fill="none" stroke="#909aa5" stroke-width="3" stroke-dasharray="7 6"/>`,
  )
  .join('')}
  <circle cx="124" cy="104" r="50" fill="#dfe5ea" fill-opacity=".55" stroke="#6b7681" stroke-width="9"/><path d="M160 142l38 40" stroke="#6b7681" stroke-width="15" stroke-linecap="round"/>
  <path d="M108 88l32 32M140 88l-32 32" stroke="#6b7681" stroke-width="8" stroke-linecap="round"/>`;

/** Five color cards, spread from the place that is given. */
export const fan = (x: number, y: number, first: number) =>
  Array.from({ length: 5 }, (_, card) => {
    // The remainder lets a fan start near the end of the collection and carry on from its
    // beginning.
    const color = collection[(first + card) % collection.length];
    // Each card is drawn upward from the origin, so it turns about the middle of its lower edge.
    // The five angles are -38, -19, 0, 19 and 38 degrees, and each card overlaps the one to its
    // left.
    return at(
      x,
      y,
      `${plate(-17, -96, 34, 96, '#fff', 5)}<path d="M-17-30V-91a5 5 0 0 1 5-5h24a5 5 0 0 1 5 5v61z" fill="${color}"/>${words(-11, -20, 20, '#9aa3ad', 4)}`,
      1,
      (card - 2) * 19,
    );
  }).join('');
/**
 * Place and first color of each fan. The place is the point where the cards meet, so a fan needs
 * 96 units above it.
 */
const productLibrary = [
  [80, 122, 0],
  [230, 122, 5],
  [80, 250, 8],
  [230, 250, 3],
]
  .map(([x, y, first]) => fan(x, y, first))
  .join('');

/**
 * Names with a slash end up in subfolders, which main.ts creates when needed.
 */
export const paint: Drawings = {
  blue_tile: tile('#2f62a8'),
  green_tile: tile('#3f8f5f'),
  white_tile: tile('#f7f7f3'),
  'pelmont/tolvane_art/paint_drips': { width: 390, height: 160, svg: paintDrips, pixelsPerUnit: 3 },
  paint_pour: { width: 290, height: 290, svg: paintPour, pixelsPerUnit: 2 },
  nosearchresults: { width: 230, height: 210, svg: noSearchResults, pixelsPerUnit: 2 },
  'quilletCloud/product_library': { width: 310, height: 270, svg: productLibrary, pixelsPerUnit: 2 },
};
