import { useRef, useState } from 'react';
import { DeviceScanManager } from '@/instrument/DeviceScanManager';

export type OpeningStep = 'initial-tile-animation' | 'warm-up';

/** What the page asks for at the moment. A scan takes a while, so it can end in another step than it began in. */
export function useTileStep<Step extends string>() {
  const [step, setStep] = useState<Step | OpeningStep>('initial-tile-animation');
  const latest = useRef(step);
  const scanned = useRef<typeof step>(undefined);
  const goTo = (next: Step | OpeningStep) => {
    latest.current = next;
    setStep(next);
  };
  const warmUp = async (first: Step) => {
    goTo('warm-up');
    await DeviceScanManager.applyWarmup();
    goTo(first);
  };
  const onScanStarted = () => {
    scanned.current = latest.current;
  };
  /** The step that a reading is for: the one in which its scan began. Nothing if the page has gone on since. */
  const stepOfReading = () => (scanned.current === latest.current ? latest.current : undefined);
  return { step, goTo, warmUp, onScanStarted, stepOfReading };
}
