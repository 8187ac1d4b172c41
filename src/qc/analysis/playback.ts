/** A walk through the runs of a drift map. */
export interface Playback {
  /** The number of the point that is looked at, from 0. */
  position: number;
  isPlaying: boolean;
}

export type PlaybackEvent = 'play' | 'pause' | 'previous' | 'next' | 'stepTimePassed' | { chosen: number };

/** `last` is the position of the newest point. */
export function nextPlayback(playback: Playback, event: PlaybackEvent, last: number): Playback {
  const { position } = playback;
  const stopAt = (wanted: number) => ({
    position: Math.min(Math.max(wanted, 0), last),
    isPlaying: false,
  });
  if (typeof event === 'object') return stopAt(event.chosen);
  switch (event) {
    case 'play':
      return last > 0 ? { position: position >= last ? 0 : position, isPlaying: true } : playback;
    case 'pause':
      return stopAt(position);
    case 'previous':
      return stopAt(position - 1);
    case 'next':
      return stopAt(position + 1);
    case 'stepTimePassed':
      return { position: Math.min(position + 1, last), isPlaying: playback.isPlaying && position + 1 < last };
  }
}

/** The whole history takes some six seconds, unless its steps would be too slow or too quick to follow. */
export const playbackStepMs = (last: number): number =>
  Math.max(120, Math.min(650, 6000 / Math.max(last, 1)));
