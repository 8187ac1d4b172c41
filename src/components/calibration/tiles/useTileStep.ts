import { useRef, useState } from 'react';
import { DeviceScanManager } from '@/instrument/DeviceScanManager';

export type OpeningStep = 'initial-tile-animation' | 'warm-up';

/** What the page asks for at the moment. A scan takes a while, so its end must ask for the latest step. */
export function useTileStep<Step extends string>() {
  const [step, setStep] = useState<Step | OpeningStep>('initial-tile-animation');
  const latest = useRef(step);
  const goTo = (next: Step | OpeningStep) => {
    latest.current = next;
    setStep(next);
  };
  const warmUp = async (first: Step) => {
    goTo('warm-up');
    await DeviceScanManager.applyWarmup();
    goTo(first);
  };
  return { step, latestStep: () => latest.current, goTo, warmUp };
}
