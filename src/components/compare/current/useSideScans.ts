import { useState } from 'react';
import type { ColorReading } from '@/color/ColorReading';
import { useDeviceButtonScanning } from '@/instrument/useDeviceButtonScanning';
import type { CompareRole } from './sides';
import { takeReading } from './takeReading';

/** Scans of one side after the other. The instrument's own button takes the side whose turn it is. */
export function useSideScans(hasStandard: boolean) {
  const [scanning, setScanning] = useState<CompareRole>();
  const [scanned, setScanned] = useState<CompareRole>();

  /** A reading goes to the side that it was started for, whatever happens meanwhile. */
  const scanFor = (role: CompareRole) => ({
    onScanStarted: () => setScanning(role),
    onScan(reading: ColorReading) {
      setScanning(undefined);
      setScanned(role);
      takeReading(role, reading);
    },
    onScanError() {
      setScanning(undefined);
      setScanned(undefined);
    },
  });
  const nextRole: CompareRole = hasStandard ? 'sample' : 'standard';
  useDeviceButtonScanning(scanFor(nextRole));
  return { scanning, scanned, nextRole, scanFor };
}
