import type { Position } from '@/platform/location/types';
import type { Point } from '../useMoveAndZoom';

// The world as web maps draw it: a square in the Mercator projection, here with a side of 1, cut into tiles. Each
// level has twice as many tiles along a side as the one before.

export interface Size {
  width: number;
  height: number;
}

/** What a map shows: the point in its middle, and its level; levels between those of the tiles enlarge them. */
interface MapView {
  center: Point;
  level: number;
}

export interface Tile extends Size {
  key: string;
  path: string;
  left: number;
  top: number;
}

const tileSide = 256;
const minLevel = 2;
const maxLevel = 18;
const degree = Math.PI / 180;

const within = (value: number, min: number, max: number) => Math.max(min, Math.min(max, value));

const worldSide = (level: number) => tileSide * 2 ** level;

function toPoint({ latitude, longitude }: Position): Point {
  const sine = Math.sin(latitude * degree);
  return { x: 0.5 + longitude / 360, y: 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI) };
}

/** The closest view of all places that leaves some room at each side. */
export function viewOf(places: readonly Position[], { width, height }: Size, padding = 0): MapView {
  const points = places.map(toPoint);
  const [left, right] = [Math.min, Math.max].map((pick) => pick(...points.map(({ x }) => x)));
  const [top, bottom] = [Math.min, Math.max].map((pick) => pick(...points.map(({ y }) => y)));
  const levelFor = (room: number, extent: number) =>
    Math.log2(Math.max(1, room - 2 * padding) / (tileSide * extent));
  return {
    center: { x: (left + right) / 2, y: (top + bottom) / 2 },
    level: within(
      Math.min(levelFor(width, right - left), levelFor(height, bottom - top)),
      minLevel,
      // Places that lie side by side are shown with what is around them.
      maxLevel - 3,
    ),
  };
}

/** What lies at `middle`, seen from the middle of the map, stays under the fingers. */
export function moveView({ center, level }: MapView, way: Point, factor: number, middle: Point): MapView {
  const nextLevel = within(level + Math.log2(factor), minLevel, maxLevel);
  const move = (from: number, step: number, at: number) =>
    from - step / worldSide(level) + at / worldSide(level) - at / worldSide(nextLevel);
  return {
    level: nextLevel,
    center: {
      x: move(center.x, way.x, middle.x),
      y: within(move(center.y, way.y, middle.y), 0, 1),
    },
  };
}

/** Where a place lies on the map, in points from its corner. */
export function placeOnMap(place: Position, { center, level }: MapView, { width, height }: Size): Point {
  const { x, y } = toPoint(place);
  return {
    x: width / 2 + (x - center.x) * worldSide(level),
    y: height / 2 + (y - center.y) * worldSide(level),
  };
}

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

export function tilesOf({ center, level }: MapView, { width, height }: Size): Tile[] {
  const tileLevel = Math.round(level);
  const count = 2 ** tileLevel;
  const side = worldSide(level) / count;
  const left = center.x * count * side - width / 2;
  const top = center.y * count * side - height / 2;
  // Rounded edges leave no gaps.
  const edges = (index: number, start: number) => {
    const edge = Math.round(index * side - start);
    return [edge, Math.round((index + 1) * side - start) - edge];
  };
  const rows = range(
    Math.max(0, Math.floor(top / side)),
    Math.min(count - 1, Math.floor((top + height) / side)),
  );
  return range(Math.floor(left / side), Math.floor((left + width) / side)).flatMap((column) =>
    rows.map((row) => {
      const [tileLeft, tileWidth] = edges(column, left);
      const [tileTop, tileHeight] = edges(row, top);
      const x = ((column % count) + count) % count;
      return {
        key: `${tileLevel}/${column}/${row}`,
        path: `${tileLevel}/${x}/${row}`,
        left: tileLeft,
        top: tileTop,
        width: tileWidth,
        height: tileHeight,
      };
    }),
  );
}
