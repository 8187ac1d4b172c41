/*
 * Draws the larger pieces of a room as SVG strings, with the foot at 0, 0 and everything above it
 * at negative y. A piece that stands on the floor begins with its shadow, so that legs and body
 * cover it. Some are put together from others: bookcase and wallShelf fill themselves with
 * `books`, and `desk` is a table with drawers and a screen. The heights of the tops matter outside
 * too, because scenes place lamps and plants on them by number.
 */
import {
  at,
  box,
  darkWood,
  footShadow,
  line,
  metal,
  repeat,
  round,
  shape,
  solid,
  white,
  wood,
} from './shapes';

/**
 * The top edge lies at -46 for any width. Scenes draw furniture 1.3 times as large, so a table at
 * y 256 carries things at 256 - 46 * 1.3, about 196.
 */
export const table = (width: number, color = wood) =>
  footShadow(width * 1.05) +
  line(`M${-width / 2 + 8}-40V0M${width / 2 - 8}-40V0`, color, 4.5) +
  solid(-width / 2, -46, width, 7, color, 2);

export const roundTable = (color = white) =>
  footShadow(74) +
  line('M0-38V-3M-16 0Q0-8 16 0', metal, 4) +
  round(0, -40, 40, 6, color) +
  round(0, -42, 40, 5.4, '#ffffff90');

export const coffeeTable = (color = wood) =>
  footShadow(88) +
  line('M-30-16-34 3M30-16 34 3', darkWood, 3) +
  round(0, -17, 40, 7, darkWood) +
  round(0, -19, 40, 7, color);

/**
 * Two lines cut the front into thirds and each third gets a handle: at a width of 210 the lines
 * are at -35 and 35, the handles centred on -70, 0 and 70.
 */
export const sideboard = (width: number, color = wood) =>
  footShadow(width * 1.08) +
  line(`M${-width / 2 + 10}-8v8M${width / 2 - 10}-8v8`, darkWood, 3) +
  solid(-width / 2, -42, width, 35, color, 2) +
  repeat(2, (index) => line(`M${-width / 6 + (index * width) / 3}-41v33`, '#00000038', 1.2)) +
  repeat(3, (index) => line(`M${-width / 3 + (index * width) / 3 - 5}-33h10`, '#00000055', 1.6));

export const nightstand = (color = wood) =>
  footShadow(36) +
  line('M-12-6v6M12-6v6', darkWood, 2.5) +
  solid(-16, -32, 32, 27, color, 2) +
  line('M-5-22h10M-15-18h30', '#00000045', 1.4);

const spines = ['#8c4a3c', '#d9cdb8', '#41566b', '#c49a4f', '#6f7f68', '#efe9dd', '#2f3a40', '#b57f6a'];

/**
 * Gives each book 5 units, of which it fills 4.3; a width of 48 holds 9 books, one below 5 none.
 * `seed` changes heights and colours from shelf to shelf without chance. Steps of 3 through eight
 * colours use every colour before one returns.
 */
export const books = (width: number, seed = 0) =>
  repeat(Math.floor(width / 5), (index) => {
    // From 13 to 18; bookcase relies on that, as its shelves are 26 apart.
    const height = 13 + ((index * 7 + seed * 5) % 6);
    return box(index * 5, -height, 4.3, height, spines[(index * 3 + seed) % spines.length], 0.6);
  });

export function bookcase(width: number, shelves: number, color = white): string {
  const height = shelves * 26 + 6;
  const shelf = (index: number) => {
    const y = -6 - index * 26;
    // Shifts the row so that shelves don't line up: 5, 18, 13 and 8 from the left for the first
    // four. The shift is at most 22 and the books take up to width - 32, so they end inside the
    // case.
    const start = -width / 2 + 5 + ((index * 13) % 18);
    return (
      `<g transform="translate(${start} ${y})">${books(width - 32, index)}</g>` +
      box(-width / 2 + 2, y, width - 4, 3, color)
    );
  };
  return (
    footShadow(width * 1.1) +
    solid(-width / 2, -height, width, height, color, 2) +
    box(-width / 2 + 4, -height + 4, width - 8, height - 8, '#00000028') +
    repeat(shelves, shelf)
  );
}

export const wallShelf = (width: number, seed = 0) =>
  box(-width / 2 + 2, 3, width, 5, '#00000030') +
  `<g transform="translate(${-width / 2 + 6} 0)">${books(width * 0.5, seed)}</g>` +
  round(width / 2 - 12, -5, 6, 6, '#b9784f') +
  solid(-width / 2, 0, width, 4, wood, 1);

/**
 * `screen` is a const declared further down. That works because it is read when desk is called,
 * after the module has loaded.
 */
export const desk = () =>
  table(118, wood) +
  solid(20, -40, 32, 36, white, 2) +
  line('M30-29h12M30-17h12', '#00000050', 1.5) +
  at(-14, -46, screen);

const screen =
  line('M0-8V-1M-9 0H9', '#8f969c', 3) +
  box(-25, -38, 50, 31, metal, 2) +
  box(-23, -36, 46, 27, '#9db4c4', 1) +
  shape('M-23-36H4L-14-9H-23z', '#ffffff38');

export const television = () =>
  box(-43, -50, 90, 50, '#00000030', 2) +
  box(-45, -54, 90, 50, '#17191b', 2) +
  shape('M-43-52H8L-22-6H-43z', '#ffffff14');

export const wardrobeRail = () =>
  footShadow(104) +
  line('M-44 0V-92H44V0M-50 0H-38M38 0H50', metal, 3) +
  ['#d8cbb8', '#41566b', '#f0ece4', '#a8695a', '#7d8b7a', '#2f3538']
    .map((color, index) => {
      // Six pieces hang 13 apart, with hems at -32, -39 or -46. In the path below, the minus of
      // the hem is what separates it from the number before it, so the hem has to stay negative.
      const x = -34 + index * 13;
      return (
        line(`M${x}-92v5`, metal, 1.4) +
        shape(`M${x - 5}-84L${x}-88 ${x + 6}-84 ${x + 7}${-32 - (index % 3) * 7}H${x - 6}z`, color)
      );
    })
    .join('') +
  solid(-34, -9, 26, 8, '#8a5a3c', 2) +
  solid(8, -7, 24, 6, '#2f3538', 2);

export const piano = () =>
  footShadow(150) +
  solid(-62, -78, 124, 74, '#26221f', 2) +
  box(-58, -44, 116, 3, '#00000060') +
  solid(-66, -42, 132, 8, '#2f2a26', 2) +
  box(-58, -38, 116, 4, '#f6f3ec') +
  repeat(23, (index) => box(-55 + index * 4.9, -38, 1.8, 2.4, '#1b1b1b')) +
  line('M-58-34V0M58-34V0', '#1d1a18', 5) +
  box(-18, -66, 36, 20, '#efe9dc', 1) +
  line('M-14-60h28M-14-56h28M-14-52h28', '#00000040', 0.8);

export const fireplace = () =>
  footShadow(150) +
  solid(-60, -86, 120, 86, white, 1) +
  box(-36, -60, 72, 60, '#5b5550') +
  shape('M-28 0V-40Q0-62 28-40V0z', '#1e1a18') +
  shape('M-14-4C-20-18-6-22-5-36 6-26 3-20 12-22 18-12 14-4 12-4z', '#e98b2a') +
  shape('M-6-4C-9-12-1-15 0-23 6-15 8-11 5-4z', '#f9d56a') +
  line('M-17-3H17', '#5a3b28', 5) +
  solid(-68, -94, 136, 9, white, 1);

export const stairs = () =>
  repeat(9, (index) => {
    // Each step lies 32 further right and 17 higher. Going upwards, every riser covers the back of
    // the tread below it, so the order matters. The steps are 300 long to run off the picture:
    // placed at x 300 and scaled by 1.3, the lowest ends at 495 of 480.
    const [x, y] = [-150 + index * 32, -index * 17];
    return (
      box(x, y - 17, 300, 17, white) +
      box(x, y - 17, 300, 17, '#00000016') +
      solid(x - 3, y - 20, 303, 4, wood)
    );
  }) +
  repeat(9, (index) => line(`M${-140 + index * 32}${-20 - index * 17}v-44`, '#fdfcfa', 2.6)) +
  line('M-146-64L124-208', darkWood, 6);
