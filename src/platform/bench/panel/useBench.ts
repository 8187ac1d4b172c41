import { type RefObject, useCallback, useEffect, useState } from 'react';
import type { Bench, BenchInstrument } from '../Bench.types';
import type { PhoneState } from '../phoneState';

const refreshMs = 500;

interface BenchState {
  instruments: BenchInstrument[];
  phone: PhoneState;
  faults: Record<string, string>;
}

export type Act = (action: (bench: Bench) => Promise<unknown>) => void;

/** The bench of the app in the frame. It is read again and again, as the app changes it too. */
export function useBench(frame: RefObject<HTMLIFrameElement | null>) {
  const [state, setState] = useState<BenchState>();

  const update = useCallback(
    async (action?: (bench: Bench) => Promise<unknown>) => {
      // The frame has none while the app loads.
      const bench = frame.current?.contentWindow?.bench;
      if (!bench) return;
      await action?.(bench);
      const [instruments, phone, faults] = await Promise.all([
        bench.instruments(),
        bench.phone(),
        bench.faults(),
      ]);
      setState({ instruments, phone, faults });
    },
    [frame],
  );

  useEffect(() => {
    const timer = setInterval(update, refreshMs);
    return () => clearInterval(timer);
  }, [update]);

  const act: Act = (action) => void update(action);
  return { state, act };
}
