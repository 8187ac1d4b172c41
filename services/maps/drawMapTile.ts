interface TilePlace {
  level: number;
  column: number;
  row: number;
}

/** The side of a tile in the drawing, whatever its size in pixels. */
const side = 256;
/** Features whose neighbours would be closer than this are left out. */
const smallestGap = 40;

/** From 0 to 1, always the same for the same numbers. */
function chance(...numbers: number[]): number {
  const mixed = numbers.reduce((sum, number) => Math.sin(sum * 12.9898 + number * 78.233) * 43758.5453, 1);
  return mixed - Math.floor(mixed);
}

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** Cells of a grid that is laid over the world, counted from the tile's corner. */
function gridOf({ level, column, row }: TilePlace, gridLevel: number) {
  const gap = side * 2 ** (level - gridLevel);
  const cells = (index: number) =>
    range(Math.floor((index * side) / gap) - 1, Math.floor(((index + 1) * side) / gap) + 1);
  return { gap, columns: cells(column), rows: cells(row), left: column * side, top: row * side };
}

function drawAreas(place: TilePlace, gridLevel: number, color: string, share: number): string {
  const { gap, columns, rows, left, top } = gridOf(place, gridLevel);
  if (gap < smallestGap) return '';
  return columns
    .flatMap((x) =>
      rows.map((y) => {
        if (chance(gridLevel, x, y) > share) return '';
        const [width, height, turn] = [1, 2, 3].map((part) => chance(gridLevel, x, y, part));
        const at = `translate(${(x + 0.5) * gap - left} ${(y + 0.5) * gap - top}) rotate(${turn * 180})`;
        return `<ellipse rx="${gap * (0.2 + 0.4 * width)}" ry="${gap * (0.1 + 0.2 * height)}" transform="${at}"/>`;
      }),
    )
    .join('')
    .replace(/^(.+)$/s, `<g fill="${color}">$1</g>`);
}

interface RoadKind {
  gridLevel: number;
  width: number;
  color: string;
}

/** From street to motorway. */
const roads: readonly RoadKind[] = [
  { gridLevel: 17, width: 3, color: '#ffffff' },
  { gridLevel: 15, width: 4, color: '#ffffff' },
  { gridLevel: 12, width: 5, color: '#fbe9a8' },
  { gridLevel: 9, width: 6, color: '#f5c66b' },
];

function drawRoads(place: TilePlace, { gridLevel, width, color }: RoadKind): string {
  const { gap, columns, rows, left, top } = gridOf(place, gridLevel);
  if (gap < smallestGap) return '';
  /** Roads wind a little, and go on in the next tile where they end in this one. */
  const winding = (line: number, way: number) =>
    (line + 0.16 * Math.sin((way / gap) * 1.7 + 6 * chance(gridLevel, line))) * gap;
  const steps = range(-1, 17).map((step) => (step * side) / 16);
  const lines = [
    ...columns.map((line) => steps.map((y) => `${winding(line, y + top) - left} ${y}`)),
    ...rows.map((line) => steps.map((x) => `${x} ${winding(line + 0.5, x + left) - top}`)),
  ];
  const path = lines.map((points) => `M${points.join('L')}`).join('');
  const thickness = Math.min(width, gap / 14);
  return [
    `<path d="${path}" stroke="#d5d3cb" stroke-width="${thickness + 1}"/>`,
    `<path d="${path}" stroke="${color}" stroke-width="${thickness}"/>`,
  ].join('');
}

/** An invented country that looks the same at every level, as a real one does. */
export async function drawMapTile(place: TilePlace): Promise<Buffer> {
  const { default: sharp } = await import('sharp');
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="512" height="512" viewBox="0 0 ${side} ${side}">
    <rect width="${side}" height="${side}" fill="#eef0ea"/>
    ${drawAreas(place, 10, '#d3e4c5', 0.5)}${drawAreas(place, 14, '#cbe0bb', 0.3)}${drawAreas(place, 11, '#a9d0e4', 0.12)}
    <g fill="none">${roads.map((kind) => drawRoads(place, kind)).join('')}</g></svg>`;
  return sharp(Buffer.from(drawing)).png({ palette: true }).toBuffer();
}
