import { useEffect, useState } from 'react';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { ConnectionManager } from '@/instrument/ConnectionManager';

const intervalMs = 3500;

/** The last step is to choose an instrument from the list, so it waits for one. */
function stepAfter(step: number, targetDevice: DeviceTypeId): number {
  const count = targetDevice === 'color_zephor_3' ? 3 : 2;
  const isListed = ConnectionManager.discoveredDevices.some(
    ({ deviceModel }) => deviceModel === targetDevice,
  );
  if (step === count - 1 && !isListed) return 1;
  return step === count ? 1 : step + 1;
}

/** The step, from 1, to point out now. */
export function useCycleThroughSteps(targetDevice: DeviceTypeId): number {
  const [step, setStep] = useState(1);
  useEffect(() => {
    const timer = setInterval(() => setStep((current) => stepAfter(current, targetDevice)), intervalMs);
    return () => clearInterval(timer);
  }, [targetDevice]);
  return step;
}
