import type { Point } from '@/ui/useMoveAndZoom';
import type { Size, Zoom } from '@/ui/zoom';

/** The pixel of a picture, fitted into its frame, that lies at a point of the screen; nothing beside the picture. */
export function pixelAt(point: Point, zoom: Zoom, frame: Size, picture: Size): Point | undefined {
  const fit = zoom.scale * Math.min(frame.width / picture.width, frame.height / picture.height);
  const x = Math.round(picture.width / 2 + (point.x - zoom.x) / fit);
  const y = Math.round(picture.height / 2 + (point.y - zoom.y) / fit);
  return x >= 0 && x < picture.width && y >= 0 && y < picture.height ? { x, y } : undefined;
}
