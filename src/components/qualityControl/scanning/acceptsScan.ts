/*
 * Checks the instrument first and the measurement mode second, and stops at the first that fails,
 * so one refused scan raises a single alert. The caller learns only yes or no and needn't tell the
 * user anything more.
 */
import { AlertManager } from '@/app/alerts/AlertManager';
import type { ColorReading } from '@/color/ColorReading';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { familyLabel } from '@/qc/instruments/InstrumentFamily';
import { scanSupportsJobMode } from '@/qc/instruments/jobInstrument';
import type { QCJob } from '@/qc/records/QCJob';

/** Whether the job can use a new scan. If not, the user hears why. `family` is that of the connected instrument. */
export function acceptsScan(
  reading: ColorReading,
  job: Pick<QCJob, 'instrumentFamily' | 'measurementMode'>,
  family?: InstrumentFamily,
): boolean {
  const { quality_control } = strings;
  // A job without a family takes a scan from any instrument. One with a family also refuses when
  // the connected family is undefined, as that equals none.
  if (job.instrumentFamily && job.instrumentFamily !== family) {
    const wanted = { family: familyLabel(job.instrumentFamily) };
    AlertManager.showAlert(
      quality_control.family_mismatch_title,
      quality_control.family_mismatch_body(wanted),
    );
    return false;
  }
  if (!scanSupportsJobMode(reading, job)) {
    const wanted = { mode: job.measurementMode ?? '' };
    AlertManager.showAlert(
      quality_control.mode_unsupported_title,
      quality_control.mode_unsupported_body(wanted),
    );
    return false;
  }
  return true;
}
