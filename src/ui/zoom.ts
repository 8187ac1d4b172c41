import type { Point } from './useMoveAndZoom';

/** How a picture lies in its frame: `x` and `y` are the way of its middle from that of the frame. */
export interface Zoom {
  scale: number;
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

export const unzoomed: Zoom = { scale: 1, x: 0, y: 0 };

const usualLimits = { minScale: 0.75, maxScale: 4 };

const within = (value: number, limit: number) => Math.max(-limit, Math.min(limit, value));

/** A large picture may be moved until its border shows; a small one stays in the middle. */
function bound({ scale, x, y }: Zoom, { width, height }: Size): Zoom {
  const overlap = Math.max(0, (scale - 1) / 2);
  return { scale, x: within(x, overlap * width), y: within(y, overlap * height) };
}

export const moveBy = (zoom: Zoom, way: Point, frame: Size): Zoom =>
  bound({ ...zoom, x: zoom.x + way.x, y: zoom.y + way.y }, frame);

/** What lies at `point`, seen from the middle of the frame, stays there. */
export function zoomAt(
  zoom: Zoom,
  factor: number,
  point: Point,
  frame: Size,
  { minScale, maxScale } = usualLimits,
): Zoom {
  const scale = Math.max(minScale, Math.min(maxScale, zoom.scale * factor));
  const growth = scale / zoom.scale;
  const keep = (shift: number, at: number) => at - (at - shift) * growth;
  return bound({ scale, x: keep(zoom.x, point.x), y: keep(zoom.y, point.y) }, frame);
}
