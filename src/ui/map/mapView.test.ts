/*
 * Checks the map's arithmetic for a map of 300 by 200: tile numbers, the fit around places,
 * enlarging about a point, and gapless tiles at a level between two others.
 */
import { moveView, placeOnMap, tilesOf, viewOf } from './mapView';

const size = { width: 300, height: 200 };
const dayton = { latitude: 39.76, longitude: -84.19 };
const columbus = { latitude: 39.96, longitude: -83 };

it('finds the tile of a place as every web map numbers it', () => {
  // The level is set by hand, since a single place has no extent and would get 15, the closest
  // that `viewOf` allows.
  const view = { ...viewOf([dayton], size), level: 10 };
  expect(tilesOf(view, { width: 1, height: 1 }).map(({ path }) => path)).toEqual(['10/272/388']);
});

it('shows all places with room around them', () => {
  const view = viewOf([dayton, columbus], size, 40);
  const [west, east] = [dayton, columbus].map((place) => placeOnMap(place, view, size));
  // The width is the tighter side here, so the places lie 40 from the left edge and at 300 - 40 =
  // 260.
  expect([west.x, east.x]).toEqual([expect.closeTo(40), expect.closeTo(260)]);
  // Both are equally far from the middle, so their heights add up to 200. The southern one has the
  // greater y, which grows downward.
  expect(west.y + east.y).toBeCloseTo(200);
  expect(west.y).toBeGreaterThan(east.y);
});

it('keeps what lies under the fingers there', () => {
  const view = viewOf([dayton, columbus], size, 40);
  const before = placeOnMap(columbus, view, size);
  // `placeOnMap` counts from the map's corner, `moveView` from its middle.
  const middle = { x: before.x - size.width / 2, y: before.y - size.height / 2 };
  const after = placeOnMap(columbus, moveView(view, { x: 0, y: 0 }, 1.7, middle), size);
  expect([after.x, after.y]).toEqual([expect.closeTo(before.x), expect.closeTo(before.y)]);
});

it('covers the whole map, and the world anew beyond its edge', () => {
  // Level 2.3 uses the tiles of level 2, four to a side, each drawn about 315 wide. The world's
  // left edge lies in the middle of the map.
  const tiles = tilesOf({ center: { x: 0, y: 0.5 }, level: 2.3 }, size);
  const area = tiles.reduce((sum, { left, top, width, height }) => {
    const shown = (from: number, length: number, limit: number) =>
      Math.min(limit, from + length) - Math.max(0, from);
    return sum + shown(left, width, size.width) * shown(top, height, size.height);
  }, 0);
  expect(area).toBe(size.width * size.height);
  // Column -1, left of that edge, wraps around to 3.
  expect(new Set(tiles.map(({ path }) => path.split('/')[1]))).toEqual(new Set(['3', '0']));
});
