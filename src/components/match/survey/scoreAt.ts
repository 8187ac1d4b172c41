import { maxScore } from './categoryForScore';

interface Track {
  width: number;
  thumbSize: number;
}

/** How far the middle of the thumb can move. */
export const lengthOfScale = ({ width, thumbSize }: Track): number => Math.max(width - thumbSize, 1);

/** The score below a finger, whose place counts from the left end of the track. */
export function scoreAt(x: number, track: Track): number {
  const ratio = (x - track.thumbSize / 2) / lengthOfScale(track);
  return Math.round(Math.min(Math.max(ratio, 0), 1) * maxScore);
}
