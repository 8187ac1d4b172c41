/*
 * Builds SVG fragments, as plain strings, for the lamps, plants, pictures, windows and other
 * things that dress a room. Each function joins parts from the shapes module, and what comes later
 * in the string covers what came before, so a shadow or glow is written ahead of the body it must
 * stay behind. Fills such as url(#form), url(#lamplight) and url(#sky) name gradients that
 * drawRoom defines for the whole picture; a fragment drawn without those definitions lacks that
 * paint.
 */
import {
  at,
  box,
  darkWood,
  footShadow,
  line,
  metal,
  mirrored,
  repeat,
  round,
  shape,
  solid,
  wallShadow,
  white,
  wood,
} from './shapes';

/**
 * Draws a leaf upwards from 0, 0 and then tilts it around that foot by `turn` degrees, negative to
 * the left. In `plant` nine of them fan from -64 to -64 + 8 * 16 = 64 degrees. The remainder by 19
 * varies their length between 46 and 63 without chance, so a scene looks the same on every call.
 */
const leaf = (turn: number, length: number, color: string) =>
  `<path d="M0 0C${-length / 4} ${-length / 2} ${-length / 6} ${-length * 0.9} 0 ${-length} ${length / 6} ${-length * 0.9} ${length / 4} ${-length / 2} 0 0z" fill="${color}" transform="rotate(${turn})"/>`;

const greens = ['#3f6b4a', '#567f55', '#2f5540', '#6d9463'];

/** A pot with large leaves. */
export const plant = (pot = white) =>
  footShadow(42) +
  at(
    0,
    -22,
    repeat(9, (index) => leaf(-64 + index * 16, 46 + ((index * 11) % 19), greens[index % 4])),
  ) +
  shape('M-14-26H14L11 0H-11z', pot) +
  shape('M-14-26H14L11 0H-11z', 'url(#form)');

/**
 * Draws no shadow on the floor, since scenes set it on top of furniture. The leaves start at -9,
 * inside the pot that reaches up to -11 and is drawn after them to hide their ends.
 */
export const smallPlant = (pot = '#b9784f') =>
  at(
    0,
    -9,
    repeat(7, (index) => leaf(-60 + index * 20, 16 + ((index * 5) % 8), greens[index % 4])),
  ) + solid(-6, -11, 12, 11, pot, 2);

export const floorLamp = (shade = '#efe3c8') =>
  footShadow(34) +
  round(0, -112, 46, 46, 'url(#lamplight)') +
  line('M0-100V-2M-10 0H10', metal, 2.6) +
  shape('M-12-128H12L20-100H-20z', shade) +
  shape('M-12-128H12L20-100H-20z', '#fff6d833');

export const tableLamp = (foot = '#b9784f') =>
  round(0, -24, 30, 30, 'url(#lamplight)') +
  shape('M-5-14H5L7 0H-7z', foot) +
  shape('M-9-34H9L14-14H-14z', '#f1e6cc');

/**
 * 0, 0 is the point on the ceiling and `length` the cord alone; the shade adds 18, so a cord of 54
 * ends at 72.
 */
export const pendant = (length: number, color = metal) =>
  line(`M0 0V${length}`, metal, 1.3) +
  round(0, length + 16, 38, 34, 'url(#lamplight)') +
  shape(
    `M-4 ${length}H4C14 ${length + 3} 20 ${length + 12} 21 ${length + 18}H-21C-20 ${length + 12}-14 ${length + 3}-4 ${length}z`,
    color,
  ) +
  round(0, length + 18, 8, 3, '#fff3cf');

export const chandelier = () =>
  line('M0 0V34M-34 46Q0 66 34 46M-20 50Q0 34 20 50', '#a58445', 2.2) +
  round(0, 42, 60, 36, 'url(#lamplight)') +
  [-34, -20, 0, 20, 34].map((x, index) => box(x - 2, [36, 40, 44, 40, 36][index], 4, 9, '#fffaf0')).join('');

const art = [
  '<path d="M-50 12C-20-14 10 16 50-12V50H-50z" fill="#41566b"/><circle cx="14" cy="-14" r="9" fill="#d08a4e"/>',
  '<circle cx="-8" cy="-4" r="17" fill="#c77b58"/><path d="M-4-50H50V50H8z" fill="#33454f" fill-opacity=".85"/>',
  '<path d="M0 40V-24M0-6Q-18-10-18-26M0-2Q16-6 17-22M0 14Q-16 8-19-4M0 16Q17 11 19-2" stroke="#4c6b52" stroke-width="3.4" fill="none"/>',
  '<path d="M-50 4H50V50H-50z" fill="#8fa7a5"/><path d="M-50 4L-14-22 8 4 24-9 50 4z" fill="#58706f"/>',
];

/**
 * `motif` wraps round, so 4 gives the first one again. The inner svg scales the motif until it
 * covers the frame and crops the rest: 50 by 64 leaves 46 by 60, the larger of 46 / 60 and 60 / 68
 * is 0.88, and so a little is lost at the sides.
 */
export const picture = (width: number, height: number, motif: number, frame = '#2d2b29') =>
  wallShadow(width, height) +
  box(-width / 2, -height / 2, width, height, frame, 1) +
  `<svg x="${-width / 2 + 2}" y="${-height / 2 + 2}" width="${width - 4}" height="${height - 4}" viewBox="-30 -34 60 68" preserveAspectRatio="xMidYMid slice"><rect x="-90" y="-90" width="180" height="180" fill="#f3efe6"/>${art[motif % art.length]}</svg>`;

export const mirror = (rx: number, ry: number) =>
  round(2, 4, rx + 2, ry + 2, '#00000038') +
  round(0, 0, rx + 2, ry + 2, '#b08d57') +
  round(0, 0, rx, ry, '#cfdadd') +
  shape(
    `M${-rx * 0.5} ${ry * 0.5}L${rx * 0.2} ${-ry * 0.8}L${rx * 0.55} ${-ry * 0.6}L${-rx * 0.15} ${ry * 0.75}z`,
    '#ffffff60',
  );

const tree = (x: number, y: number, radius: number, color: string) =>
  shape(`M${x - radius} ${y}a${radius} ${radius * 0.9} 0 0 1 ${radius * 2} 0z`, color);

/** Its sky is bright enough to explain the light in the room. */
export const window = (width: number, height: number, panes = 2) => {
  // The top left corner of the glass, as 0, 0 is its middle. The trees span 0 to 0.6 and 0.51 to
  // 0.99 of the width, which keeps them on the glass without a clip. Two panes need one bar: at a
  // width of 92 it starts at -46 + 46 - 2 = -2 and is 4 wide.
  const [x, y] = [-width / 2, -height / 2];
  return (
    box(x - 7, y - 7, width + 14, height + 14, white) +
    box(x, y, width, height, 'url(#sky)') +
    tree(x + width * 0.3, y + height, width * 0.3, '#a9bf9f') +
    tree(x + width * 0.75, y + height, width * 0.24, '#8fae8d') +
    box(x - 7, y + height, width + 14, 8, white) +
    repeat(panes - 1, (index) => box(x + ((index + 1) * width) / panes - 2, y, 4, height, white)) +
    box(x, y + height * 0.38, width, 3, white) +
    solid(x - 11, y + height + 6, width + 22, 5, white, 1)
  );
};

const curtain = (height: number, color: string) =>
  shape(`M0 0H30C31 ${height * 0.5} 25 ${height * 0.8} 27 ${height}H0z`, color) +
  repeat(4, (index) =>
    line(
      `M${4 + index * 7} 2C${6 + index * 7} ${height * 0.5} ${2 + index * 7} ${height * 0.7} ${4 + index * 6.4} ${height - 2}`,
      '#00000022',
      2,
    ),
  );

/**
 * Both halves hang inwards from the outer edges. The right one is mirrored before it is moved; the
 * other way round it would land on the left.
 */
export const curtains = (width: number, height: number, color: string) =>
  line(`M${-width / 2 - 6}-2H${width / 2 + 6}`, metal, 2.6) +
  at(-width / 2, 0, curtain(height, color)) +
  at(width / 2, 0, mirrored(curtain(height, color)));

export const door = (color = white) =>
  box(-38, -150, 76, 150, white) +
  solid(-32, -144, 64, 144, color) +
  [-134, -66].map((y) => box(-22, y, 44, 54, '#00000012', 1) + box(-21, y + 1, 42, 52, color, 1)).join('') +
  round(24, -70, 2.6, 2.6, '#a58445');

export const rug = (width: number, color: string) =>
  round(0, 0, width / 2, 17, color) +
  `<ellipse rx="${width / 2 - 8}" ry="13.5" fill="none" stroke="#fff" stroke-opacity=".45" stroke-width="1.6"/>`;

export const hooks = () =>
  solid(-46, -3, 92, 6, wood, 1) +
  [-34, -12, 10, 32].map((x) => line(`M${x} 2v5`, metal, 2)).join('') +
  shape('M-42 8C-34 2-31 2-26 8L-22 62H-46z', '#41566b') +
  shape('M4 8C9 3 12 3 17 8L20 52H1z', '#c49a4f') +
  line('M32 8q-7 12-5 22M32 8q7 12 5 22', darkWood, 1.6) +
  solid(22, 28, 20, 19, '#8a5a3c', 3);

export const mobile = () =>
  line('M0-60V0M-20 4L0 0 20 4M-20 4v12M0 0v18M20 4v9', '#8b8378', 1) +
  round(-20, 20, 5, 5, '#d9a441') +
  round(0, 23, 6, 6, '#7fa0a8') +
  round(20, 17, 5, 5, '#cf7f68');
