/*
 * Suggests an instrument family and a measurement mode for a new job. A connected device wins;
 * without one, the family is read from up to 20 stored scans. Until those are read, if reading
 * fails or if they tell no family, the result is undefined.
 */
import { useEffect, useState } from 'react';
import { useConnectedDeviceSupportedBatches } from '@/app/hooks/storeHooks';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { useRootState } from '@/app/hooks/useRootState';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { DataStore } from '@/datastore/DataStore';
import { familyFromReadings, getConnectedDeviceFamily } from '@/qc/instruments/classifyReadingInstrument';
import { supportedModesForInstrumentFamily } from '@/qc/instruments/jobInstrument';

/** What a new job is most likely measured with: the instrument at hand, else that of the latest scans. */
export function useDefaultInstrument() {
  const connected = getConnectedDeviceFamily(useConnectedDeviceInfo());
  const batches = useConnectedDeviceSupportedBatches();
  const currentMode = useRootState(({ colorNotation }) => colorNotation.measurementMode);
  const [ofScans, setOfScans] = useState<InstrumentFamily | null>(null);

  useEffect(() => {
    if (connected) return;
    // Cleared when a device connects or the component goes away, so a late answer is dropped.
    let isCurrent = true;
    DataStore.scanStore.getAll({ take: 20 }).then(
      (scans) => isCurrent && setOfScans(familyFromReadings(scans.map(({ colorReading }) => colorReading))),
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [connected]);

  const instrumentFamily = connected ?? ofScans;
  if (!instrumentFamily) return undefined;
  // Only a connected brantix3 passes its batches on to narrow the modes.
  const modes = supportedModesForInstrumentFamily(
    instrumentFamily,
    connected === 'brantix3' ? batches : undefined,
  );
  // The user's current mode is kept if the family has it. With M0 and M1 on offer and M2 current,
  // the job gets M0, the first one.
  return {
    instrumentFamily,
    measurementMode: modes.includes(currentMode) ? currentMode : modes[0],
  };
}
