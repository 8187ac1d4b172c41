interface Track {
  width: number;
  thumbSize: number;
}

/** How far the middle of the thumb can move. */
export const lengthOfScale = ({ width, thumbSize }: Track): number => Math.max(width - thumbSize, 1);

/** The step below a finger, from 0 to `last`. Its place counts from the left end of the track. */
export function stepAt(x: number, track: Track, last: number): number {
  const ratio = (x - track.thumbSize / 2) / lengthOfScale(track);
  return Math.round(Math.min(Math.max(ratio, 0), 1) * last);
}
