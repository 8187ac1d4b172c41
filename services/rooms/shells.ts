import { box, line, repeat, shape, white } from './shapes';

type Floor = 'boards' | 'tiles' | 'carpet' | 'stone';

const floors: Record<Floor, { color: string; joints: string }> = {
  boards: { color: '#b98f66', joints: '#00000026' },
  tiles: { color: '#cfcac1', joints: '#ffffff8c' },
  carpet: { color: '#a9a196', joints: 'none' },
  stone: { color: '#8d8a86', joints: '#0000001f' },
};

/** Joints run towards the middle of the picture; the floor ends at `top` and below. */
function floor(kind: Floor, outline: string, top: number): string {
  const { color, joints } = floors[kind];
  const lengthwise = repeat(
    25,
    (index) => `M${240 + (index - 12) * 24} ${top}L${240 + (index - 12) * 62} 290`,
  );
  const across = repeat(
    kind === 'boards' ? 0 : 4,
    (index) => `M0 ${top + 9 + index * (index + 7) * 1.9}H480`,
  );
  return (
    `<clipPath id="floor"><path d="${outline}"/></clipPath>` +
    `<g clip-path="url(#floor)">${shape(outline, color)}<path d="${lengthwise}${across}" stroke="${joints}"/>` +
    `${shape(outline, 'url(#floorlight)')}</g>`
  );
}

/** Sunlight that falls through a window onto the wall. */
export const sunlight = (x: number, y: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})" fill="#fff" fill-opacity=".17"><path d="M0 0L34 9V52L0 43zM39 10L73 19V62L39 53zM0 49L34 58V84L0 75zM39 59L73 68V94L39 85z"/></g>`;

const wall = (outline: string, ...lights: string[]) =>
  shape(outline, 'WALL') + lights.map((light) => shape(outline, `url(#${light})`)).join('');

/** One wall, seen from the front. */
export const front = (kind: Floor) =>
  wall('M0 0H480V212H0z', 'fromleft', 'fromabove') +
  floor(kind, 'M0 212H480V290H0z', 212) +
  box(0, 202, 480, 10, white) +
  box(0, 211, 480, 2, '#00000038');

/** Two walls that meet; the left one has the light. */
export const corner = (kind: Floor, x = 300) => {
  const right = `M${x} 26L480 0V246L${x} 200z`;
  return (
    shape('M0 0H480V30H0z', '#fbfaf7') +
    wall(`M0 4L${x} 26V200L0 232z`, 'fromleft') +
    wall(right, 'shade') +
    floor(kind, `M0 232L${x} 200 480 246V290H0z`, 196) +
    line(`M0 228L${x} 197 480 242`, white, 6) +
    line(`M${x} 26V194`, '#00000022', 1.4)
  );
};

/** Three walls, as one sees them from the middle of the room. */
export const niche = (kind: Floor) =>
  shape('M0 0H480L384 34H96z', '#fbfaf7') +
  wall('M0 0L96 34V198L0 262z', 'shade') +
  wall('M480 0L384 34V198L480 262z', 'sidelight') +
  wall('M96 34H384V198H96z', 'fromright') +
  floor(kind, 'M0 262L96 198H384L480 262V290H0z', 198) +
  line('M0 259L96 195H384L480 259', white, 5) +
  line('M96 34V192M384 34V192M96 34H384', '#0000001c', 1.2);

/** Below a roof. */
export const attic = (kind: Floor) =>
  shape('M0 0H480V212H0z', '#f6f4ef') +
  wall('M0 176L128 0H352L480 176V212H0z', 'fromleft', 'fromabove') +
  line('M-8 186L134-8M488 186L346-8', '#8a6546', 9) +
  floor(kind, 'M0 212H480V290H0z', 212) +
  box(0, 203, 480, 9, white) +
  box(0, 211, 480, 2, '#00000038');

/** Mouldings in the colour of the wall: light catches their edges. */
export const panels = (count: number, top = 34, bottom = 186) =>
  repeat(count, (index) => {
    const width = 480 / count - 20;
    const frame = `x="${10 + index * (480 / count)}" y="${top}" width="${width}" height="${bottom - top}" fill="none"`;
    return (
      `<rect ${frame} stroke="#000" stroke-opacity=".2" stroke-width="1.6" transform="translate(1.2 1.4)"/>` +
      `<rect ${frame} stroke="#fff" stroke-opacity=".3" stroke-width="1.6"/>`
    );
  });

/** White panelling up to the height of a chair's back. */
export const wainscot = () =>
  box(0, 140, 480, 64, white) +
  repeat(24, (index) => line(`M${index * 20 + 10} 146V202`, '#00000018', 1.2)) +
  box(0, 136, 480, 6, '#ffffff') +
  box(0, 142, 480, 2, '#0000002b');
