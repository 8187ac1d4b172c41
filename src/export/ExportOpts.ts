import { store } from '@/app/state/store';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { prepareCmykProfile } from '@/color/cmyk/cmykProfile';
import type { Illuminant, Observer } from '@/color-science/conditions';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { wrapperCanExportCurve } from './spectral/curvePermission';

/** How the user reads colours at the moment an export starts. */
export interface ExportOpts {
  illuminant: Illuminant;
  observer: Observer;
  targetBatch: string;
  modeTextForBatch(batch: string): string;
  canExportCurve(wrapper: ColorWrapper, batch: string): boolean;
  colorFormat: string;
  cmykProfile?: string;
  cmykIntent?: string;
}

export function currentExportOpts(): ExportOpts {
  const { illuminantMode, stdObserverMode, colorNotationMode, cmykProfile, cmykIntent } =
    store.getState().colorNotation;
  return {
    illuminant: illuminantMode,
    observer: stdObserverMode,
    targetBatch: reduxTargetBatch(),
    modeTextForBatch: MeasurementModeManager.getDisplayTextForBatch,
    canExportCurve: wrapperCanExportCurve,
    colorFormat: colorNotationMode,
    cmykProfile,
    cmykIntent,
  };
}

/** With the profile loaded, without which the columns of CMYK stay empty. */
export async function preparedExportOpts(): Promise<ExportOpts> {
  const opts = currentExportOpts();
  if (opts.colorFormat === 'cmyk' && opts.cmykProfile) {
    await prepareCmykProfile(opts.cmykProfile).catch(() => {});
  }
  return opts;
}
