import { type RefObject, useCallback, useEffect, useState } from 'react';
import type { Bench, BenchInstrument } from '../Bench.types';
import type { PhoneState } from '../phoneState';

const refreshMs = 500;

export interface BenchState {
  instruments: BenchInstrument[];
  phone: PhoneState;
}

export type Act = (action: (bench: Bench) => Promise<unknown>) => void;

/** The bench of the app in the frame, read again and again, as the app changes it too. */
export function useBench(frame: RefObject<HTMLIFrameElement | null>) {
  const [state, setState] = useState<BenchState>();

  const withBench = useCallback(
    async (action?: (bench: Bench) => Promise<unknown>) => {
      // The frame has no bench while the app loads.
      const bench = frame.current?.contentWindow?.bench;
      if (!bench) return;
      await action?.(bench);
      setState({ instruments: await bench.instruments(), phone: await bench.phone() });
    },
    [frame],
  );

  useEffect(() => {
    const timer = setInterval(withBench, refreshMs);
    return () => clearInterval(timer);
  }, [withBench]);

  const act: Act = (action) => void withBench(action);
  return { state, act };
}
