/*
 * Gives code outside components one way to read, fill, empty and title either side of the
 * comparison, chosen by role. Callers can treat "this side" and "the other side" alike without
 * branching on the names.
 */
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { strings } from '@/i18n/strings';

export type CompareRole = 'standard' | 'sample';

interface CompareSide {
  read(): ColorWrapper | undefined;
  set(wrapper?: ColorWrapper): void;
  scanTitle(): string;
}

/** Both sides of the current comparison, as the store has them at this moment. */
export const sides: Record<CompareRole, CompareSide> = {
  standard: {
    // Reads the store on each call, so a value set a moment ago is seen without waiting for a
    // render.
    read: () => store.getState().compare.currentStandard,
    set: storeActions.setCurrentCompareStandard,
    // A function, so the text is looked up when the title is needed and not when the module loads.
    scanTitle: () => strings.color_sensor.scanned_standed_color_scan_title,
  },
  sample: {
    read: () => store.getState().compare.currentSample,
    set: storeActions.setCurrentCompareSample,
    scanTitle: () => strings.color_sensor.scanned_sample_color_scan_title,
  },
};

export const otherRole = (role: CompareRole): CompareRole => (role === 'standard' ? 'sample' : 'standard');
