/** Parts of SVG drawings. Things that stand have their foot at 0, 0; things that hang have their middle there. */

export const at = (x: number, y: number, svg: string, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${svg}</g>`;

export const mirrored = (svg: string) => `<g transform="scale(-1 1)">${svg}</g>`;

export const box = (x: number, y: number, width: number, height: number, color: string, round = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${color}"/>`;

export const round = (x: number, y: number, rx: number, ry: number, color: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}"/>`;

export const shape = (path: string, color: string) => `<path d="${path}" fill="${color}"/>`;

export const line = (path: string, color: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A box with light from above. */
export const solid = (x: number, y: number, width: number, height: number, color: string, corner = 0) =>
  box(x, y, width, height, color, corner) + box(x, y, width, height, 'url(#form)', corner);

/** What a thing's foot darkens of the floor. */
export const footShadow = (width: number) => round(0, 0, width / 2, width / 28 + 3, 'url(#shadow)');

/** What a hanging thing darkens of the wall. */
export const wallShadow = (width: number, height: number) =>
  `<rect x="${-width / 2 + 2}" y="${-height / 2 + 4}" width="${width}" height="${height}" rx="2" fill="#000" fill-opacity=".22"/>`;

export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

export const wood = '#a97c50';
export const darkWood = '#6b4a32';
export const white = '#f4f2ee';
export const metal = '#3a3d40';
