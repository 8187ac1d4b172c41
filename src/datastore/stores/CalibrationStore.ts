/*
 * Turns the scans of a calibration and its outcome into the JSON of a report, for `ReportStore` to
 * handle.
 */
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { createdNow, creator, type ReportedScan } from '../reportFields';
import { ReportStore } from './ReportStore';
import { TABLE } from './TABLE';

interface Calibration {
  /** A report that is sent and then kept has one already. */
  _id?: string;
  scans: readonly ReportedScan[];
  /** Why the calibration failed. */
  error_code?: string | null;
}

/**
 * Serial and model come from the first scan and are undefined without scans. An empty `error_code`
 * counts as success, as null does, and an empty `_id` is replaced.
 */
const toReport = ({ _id, scans, error_code }: Calibration) => ({
  _id: _id || CreateUUID(),
  serial: scans[0]?.serial,
  model: scans[0]?.model,
  scans: scans.map((scan) => scan.toAppDataJSON()),
  error_code: error_code ?? null,
  ...creator(),
  ...createdNow(),
  result: !error_code,
});

export class CalibrationStore extends ReportStore<Calibration, ReturnType<typeof toReport>> {
  protected readonly table = TABLE.CALIBRATIONS;

  createJSON(calibration: Calibration) {
    return toReport(calibration);
  }
}
