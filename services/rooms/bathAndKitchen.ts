/*
 * Draws furniture for bath and kitchen as strings of SVG, put together from the helpers in
 * shapes.ts. What comes later in a string covers what comes earlier, so the order of the parts
 * matters. Pieces with a `footShadow` stand on y = 0 around x = 0, and negative y goes up.
 */
import { smallPlant } from './decor';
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
 * The same outline is filled twice, first with the colour and then with the paint `form`, which
 * the surrounding drawing has to define. Both paths must change together.
 */
export const bathtub = () =>
  footShadow(180) +
  shape('M-78-46H78C76-12 62-4 44-4H-44C-62-4-76-12-78-46z', '#fdfdfb') +
  shape('M-78-46H78C76-12 62-4 44-4H-44C-62-4-76-12-78-46z', 'url(#form)') +
  solid(-84, -50, 168, 7, '#ffffff', 3.5) +
  line('M62 0V-70Q62-80 52-80T44-74', '#b08d57', 3) +
  shape('M-58-50H-30V-24Q-44-20-58-24z', '#d9cbb3');

export const washstand = () =>
  footShadow(104) +
  line('M-40-8v8M40-8v8', darkWood, 3) +
  solid(-48, -50, 96, 44, wood, 2) +
  line('M0-49V-7M-10-30v8M10-30v8', '#00000045', 1.5) +
  solid(-52, -55, 104, 6, white, 1) +
  shape('M-24-68H24Q22-55 12-55H-12Q-22-55-24-68z', '#ffffff') +
  line('M0-58V-82Q0-86 8-84', '#9a9fa3', 3) +
  at(38, -55, smallPlant(white));

export const washer = () =>
  footShadow(74) +
  solid(-30, -66, 60, 66, '#f7f7f5', 3) +
  box(-30, -56, 60, 1.4, '#00000025') +
  round(0, -27, 21, 21, '#c9ced1') +
  round(0, -27, 16, 16, '#4b5a63') +
  shape('M-12-34Q0-44 10-38Q-4-34-10-22z', '#ffffff40') +
  round(21, -61, 2.4, 2.4, metal);

const cupboard = (x: number, color: string) =>
  solid(x + 1, -48, 38, 44, color, 1) + line(`M${x + 12}-41h16`, '#00000055', 1.8);

/**
 * Cupboards take 40 each and are centred: three of them start at -60, -20 and 20. Their fronts are
 * 38 wide, so the dark box behind shows as a gap of 2 between them.
 */
export const counter = (cupboards: number, color: string) => {
  const left = -cupboards * 20;
  return (
    footShadow(cupboards * 42) +
    box(left + 2, -50, cupboards * 40 - 4, 50, '#3b3733') +
    repeat(cupboards, (index) => cupboard(left + index * 40, color)) +
    solid(left - 3, -55, cupboards * 40 + 6, 7, '#d8d2c8', 1)
  );
};

export const hood = () =>
  shape('M-9-40H9V-10L30 8V14H-30V8L-9-10z', '#c7cbce') +
  shape('M-9-40H9V-10L30 8V14H-30V8L-9-10z', 'url(#form)');

/**
 * The bottoms lie at y = 0, so the caller has to lift them onto a worktop.
 */
export const pots = () =>
  solid(-14, -13, 22, 13, '#7d2f2a', 2) +
  line('M-17-9h-4M11-9h4M-9-15H3', '#5a211d', 2.4) +
  solid(20, -20, 9, 20, '#d9cbb3', 2) +
  line('M23-21L20-34M26-21L28-36', wood, 1.8);

export const island = (color: string) =>
  footShadow(172) +
  solid(-72, -52, 144, 52, color, 1) +
  line('M-24-48V-4M24-48V-4', '#00000035', 1.3) +
  solid(-80, -59, 160, 8, white, 1);
