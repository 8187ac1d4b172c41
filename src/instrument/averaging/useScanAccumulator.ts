/*
 * Gathers color readings until the target count is reached, then passes their average to the
 * caller, at once or after a delay. Every change runs through the same reducer twice: into a ref,
 * which the handlers read, and into React state, which the returned values show. While a delayed
 * completion waits, further readings are dropped, but the last one can still be taken back.
 */
import { useEffect, useLayoutEffect, useReducer, useRef } from 'react';
import { averageOfScans } from '@/color/averaging/averageOfScans';
import { outlierIndices } from '@/color/averaging/scanDeviations';
import type { ColorReading } from '@/color/ColorReading';

interface ScanAvgState {
  scans: readonly ColorReading[];
}

type ScanAvgAction = { type: 'append'; reading: ColorReading } | { type: 'undo' } | { type: 'reset' };

export const initialScanAvgState: ScanAvgState = { scans: [] };

export function scanAvgReducer(state: ScanAvgState, action: ScanAvgAction): ScanAvgState {
  switch (action.type) {
    case 'append':
      return { scans: [...state.scans, action.reading] };
    case 'undo':
      // An empty series stays empty here.
      return { scans: state.scans.slice(0, -1) };
    case 'reset':
      return initialScanAvgState;
  }
}

interface ScanAccumulatorOptions {
  targetCount: number;
  onComplete: (average: ColorReading, scans: readonly ColorReading[]) => void;
  /** Time to take the last scan back. */
  completionDelayMs?: number;
}

/** Collects scans until there are enough of them, then hands on their average and begins anew. */
export function useScanAccumulator(options: ScanAccumulatorOptions) {
  const [shown, dispatch] = useReducer(scanAvgReducer, initialScanAvgState);
  // A scan can end before the next redraw, and in a handler from before the last one.
  const current = useRef(initialScanAvgState);
  const latest = useRef(options);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    latest.current = options;
  });
  // Unmounting drops a completion that still waits.
  useEffect(() => () => clearTimeout(timer.current), []);

  function change(action: ScanAvgAction) {
    current.current = scanAvgReducer(current.current, action);
    dispatch(action);
  }

  function reset() {
    clearTimeout(timer.current);
    timer.current = undefined;
    change({ type: 'reset' });
  }

  function complete() {
    const { scans } = current.current;
    // The reducer builds new arrays, so `scans` outlives the reset, and `onComplete` finds an
    // empty series if it pushes again.
    reset();
    const average = averageOfScans(scans);
    if (average) latest.current.onComplete(average, scans);
  }

  const { scans } = shown;
  return {
    scans,
    count: scans.length,
    isComplete: scans.length >= options.targetCount,
    get average() {
      return averageOfScans(scans);
    },
    get outlierIndices() {
      return outlierIndices(scans);
    },
    push(reading: ColorReading) {
      // A pending timer means that the target was reached, so a further reading is dropped.
      if (timer.current !== undefined) return;
      change({ type: 'append', reading });
      const { targetCount, completionDelayMs = 0 } = latest.current;
      if (current.current.scans.length < targetCount) return;
      if (completionDelayMs > 0) timer.current = setTimeout(complete, completionDelayMs);
      else complete();
    },
    // A pending timer keeps running: with one of two scans taken back, completion averages the one
    // that remains.
    undo: () => change({ type: 'undo' }),
    /** Completes with what there is. */
    completeNow: complete,
    cancel: reset,
  };
}
