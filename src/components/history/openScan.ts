/*
 * Reopens a recorded scan: under one theme it goes to that theme's own tab, otherwise a hardware
 * mode is chosen first and the scan's wrapper is then loaded into the color search.
 */
import { storeActions } from '@/app/state/storeActions';
import type { Scan } from '@/color/Scan';
import { loadIntoColorSearch } from '@/navigation/actions/loadIntoSearch';
import { navigateToDaxmoor } from '@/navigation/actions/mainTab';
import { themeManager } from '@/theme/themeManager';

/**
 * An empty curve list counts as none, so `spectrum()` is asked in that case too.
 */
const hasCurves = ({ colorReading }: Scan): boolean =>
  Boolean(colorReading.batched_curves?.length || colorReading.spectrum());

/** Searches for the scanned color again, as the instrument family that can show it. */
export function openScan(navigation: unknown, scan: Scan): void {
  if (themeManager.isDaxmoor) {
    navigateToDaxmoor({ scan });
    return;
  }
  storeActions.setHardwareMode(hasCurves(scan) || scan.isBrantix3() ? 'brantix' : 'zephor');
  void loadIntoColorSearch(navigation, scan.toWrapper());
}
