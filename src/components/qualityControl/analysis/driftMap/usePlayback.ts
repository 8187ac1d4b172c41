/*
 * Keeps the position in a history and whether it is playing. Every change, from a user or the
 * timer, goes through nextPlayback.
 */
import { useEffect, useState } from 'react';
import { nextPlayback, type PlaybackEvent, playbackStepMs } from '@/qc/analysis/playback';
import { useReducedMotion } from '@/ui/useReducedMotion';

/** Walks through so many points, from the newest on. Who asks for less movement goes step by step. */
export function usePlayback(count: number) {
  const last = count - 1;
  const isReduced = useReducedMotion();
  const [playback, setPlayback] = useState({ position: last, isPlaying: false });
  const { isPlaying } = playback;
  const handle = (event: PlaybackEvent) => setPlayback((current) => nextPlayback(current, event, last));
  if (isPlaying && isReduced) handle('pause');

  // The timer works on the current state, so position needn't be a dependency and a step doesn't
  // restart it. It is cleared on pausing and unmounting.
  useEffect(() => {
    if (!isPlaying) return;
    const steps = setInterval(
      () => setPlayback((current) => nextPlayback(current, 'stepTimePassed', last)),
      playbackStepMs(last),
    );
    return () => clearInterval(steps);
  }, [isPlaying, last]);
  return { ...playback, canPlay: last > 0 && !isReduced, handle };
}
