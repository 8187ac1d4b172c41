/*
 * Draws the pictures that explain an instrument's button as separate layers: the device, an arrow,
 * a glow and the button alone. Layers of one family take their coordinates from the same places,
 * so they line up when stacked. `full` keeps the whole frame, and `short` moves the same drawing
 * up and cuts the frame, so a short layer fits on other short ones but not on a full one.
 */
import type { Drawing, Drawings } from './Drawing';
import { drawInstrument } from './drawInstrument';
import { instruments } from './instruments';
import { at, ellipse } from './light';

// Layers that screens stack: all of them fill one frame. The short forms leave out its upper part, where the
// arrows are.
const frame = { width: 400, height: 320, pixelsPerUnit: 2 };
const shortHeight = 250;

const full = (svg: string): Drawing => ({ ...frame, svg });
/**
 * Moves everything up by 70, the difference between 320 and 250, so the center at 172 comes to lie
 * at 102. What was in the upper 70 units falls outside, which is why the arrows have no short
 * form.
 */
const short = (svg: string): Drawing => ({
  ...frame,
  height: shortHeight,
  svg: at(0, shortHeight - frame.height, svg),
});

const accent = '#51abe7';

/** Points down at its origin. */
const arrow = `<defs><linearGradient id="arrow" x2="0" y2="1"><stop offset="0" stop-color="${accent}" stop-opacity=".25"/><stop offset=".6" stop-color="${accent}"/></linearGradient></defs>
  <path d="M0 0L-32-34a5 5 0 0 1 4-8H-13V-92a7 7 0 0 1 7-7H6a7 7 0 0 1 7 7v50H28a5 5 0 0 1 4 8z" fill="url(#arrow)"/>`;

/** Light that comes out around a button of the given radii. */
const glow = (rx: number, ry: number, color: string) =>
  `${ellipse(0, 0, rx * 1.25, ry * 1.35, `fill="${color}" fill-opacity=".55" filter="url(#soft)"`)}
  ${ellipse(0, 0, rx, ry, `fill="${color}" fill-opacity=".3" stroke="${color}" stroke-width="8"`)}`;

const green = '#5fd84e';
const blue = '#3d9bff';

/**
 * The front of the foot lies at 172 + 82 + 52 = 306. With half the stroke of 6 that makes 309,
 * which still fits the frame's 320.
 */
const topView = { x: 200, y: 172, rx: 172, ry: 82, wall: 52 };

/**
 * Draws the rim, both sides and the front of the foot. `extra` sits inside the group and inherits
 * its stroke, unless a shape sets its own width.
 */
const slab = (extra: string) => {
  const { x, y, rx, ry, wall } = topView;
  return `<g fill="none" stroke="#000" stroke-width="6" stroke-linecap="round">
    ${ellipse(x, y, rx, ry, '')}
    <path d="M${x - rx} ${y}v${wall}a${rx} ${ry} 0 0 0 ${rx * 2} 0v${-wall}"/>
    ${extra}
  </g>`;
};

/**
 * The curve starting at 198 runs halfway down the wall of 52.
 */
const gen3Top = slab(
  ellipse(200, 172, 48, 23, '') +
    ellipse(200, 172, 156, 72, 'stroke-width="2"') +
    '<path d="M30 198a172 82 0 0 0 340 0" stroke-width="2"/>',
);

const brantixTop = slab(
  ellipse(200, 172, 120, 56, '') +
    ellipse(200, 172, 34, 16, '') +
    '<path d="M200 228v25M104 207l-10 20M296 207l10 20"/>',
);

/**
 * The darkened ellipse 5 units lower is the button's edge and gives it height. The symbol is
 * squashed to half its height, close to the button's ratio of 13 to 27, so that it seems to lie on
 * the surface.
 */
const powerButton = (color: string) =>
  at(
    92,
    172,
    `${ellipse(0, 5, 27, 13, `fill="${color}"`)}${ellipse(0, 5, 27, 13, 'fill="#000" fill-opacity=".35"')}
    ${ellipse(0, 0, 27, 13, `fill="${color}"`)}${ellipse(0, 0, 27, 13, 'fill="url(#top)"')}
    <g transform="scale(1 .5)" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round"><path d="M-6-8a10 10 0 1 0 12 0M0-13V-1"/></g>`,
  );

/**
 * Center and radii repeat those of the button in `gen3Top`; change them together.
 */
const gen3Glow = (color: string) => at(200, 172, glow(48, 23, color));

/**
 * Both stand 82 from the middle of the frame. Devices, arrows and glows read their x from here, so
 * they move together.
 */
const gen1Places = [
  { x: 118, instrument: instruments.colorZephor },
  { x: 282, instrument: instruments.vandrelMatch },
];
const gen1Top = 152;
const gen1Devs = gen1Places
  .map(({ x, instrument }) => at(x, gen1Top, drawInstrument(instrument, { tilt: 0.34 }), 0.86))
  .join('');
/**
 * The radii are nearly in the ratio of the 0.34 tilt above, so the light lies flat on the
 * instruments' tops.
 */
const gen1Glow = gen1Places.map(({ x }) => at(x, gen1Top, glow(31, 11, blue))).join('');

/**
 * The arrow is 99 high and points at its origin, so the one placed at 142 begins at 43.
 */
export const instrumentLayers: Drawings = {
  'devices/gen3_top': full(gen3Top),
  'devices/gen3_arrow_center': full(at(200, 142, arrow)),
  'devices/gen3_blue_glow': full(gen3Glow(blue)),
  'devices/gen3_green_glow': full(gen3Glow(green)),
  'devices/gen3_button_only': full(powerButton('#8d97a2')),
  'devices/gen3_button_with_arrow': full(
    ellipse(92, 174, 39, 21, `fill="none" stroke="${accent}" stroke-width="4"`) +
      powerButton(accent) +
      at(92, 146, arrow),
  ),
  'devices/gen3_top_short': short(gen3Top),
  'devices/gen3_blue_glow_short': short(gen3Glow(blue)),
  'devices/gen3_green_glow_short': short(gen3Glow(green)),
  'devices/gen3_button_only_short': short(powerButton('#8d97a2')),

  'devices/gen1_devs': full(gen1Devs),
  'devices/gen1_arrow': full(gen1Places.map(({ x }) => at(x, gen1Top - 22, arrow)).join('')),
  'devices/gen1_glow': full(gen1Glow),
  'devices/gen1_devs_short': short(gen1Devs),
  'devices/gen1_glow_short': short(gen1Glow),

  'devices/brantix_device': full(brantixTop),
  'devices/brantix_arrow': full(at(200, 146, arrow)),
  'devices/brantix_glow': full(at(200, 172, glow(34, 16, green))),
};
