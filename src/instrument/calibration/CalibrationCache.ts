import { writeOrRemove } from '@/app/settings/storedTexts';
import { ColorReading } from '@/color/ColorReading';
import { ModelDetector } from '@/color-science/ModelDetector';
import { toRecord, toText } from '@/lib/json';
import { keyValue } from '@/platform/keyValue';
import type { Colorimeter } from '../Colorimeter';

export interface CachedCalibration {
  date: Date;
  colorReading: ColorReading;
}

const keyPrefix = 'last-cal-scan-';
const keyOf = (serial: string) => keyPrefix + serial;

const minuteMs = 60_000;
/** With these each calibration takes a new scan. */
const firmwareWithoutReuse = ['6B.32', '6B.33'];

const { isColorZephor, isColorZephor1v2, isColorZephor3, isBrantix3 } = ModelDetector;
const isColorimeter = (model?: string) =>
  [isColorZephor, isColorZephor1v2, isColorZephor3, isBrantix3].some((is) => is(model));

/** How long a calibration scan may stand in for a new one. */
function reuseMs({ model, firmware_version }: ColorReading): number {
  if (!isColorimeter(model)) return 30 * minuteMs;
  return firmwareWithoutReuse.includes(firmware_version ?? '') ? 0 : 5 * minuteMs;
}

/** The last calibration scan of each instrument. What happens to one entry happens in the order of the calls. */
export class CalibrationCache {
  /** For each key the end of its queue. */
  private readonly operations = new Map<string, Promise<unknown>>();
  /** Counts how often everything was cleared. */
  private epoch = 0;
  private clearBarrier: Promise<unknown> = Promise.resolve();

  constructor(private readonly connectedDevice: () => Colorimeter | null) {}

  withCalibrationCacheLock<Result>(key: string, operation: () => Promise<Result>): Promise<Result> {
    const run = Promise.all([this.operations.get(key), this.clearBarrier]).then(operation);
    const end = run
      .catch(() => {})
      .then(() => {
        if (this.operations.get(key) === end) this.operations.delete(key);
      });
    this.operations.set(key, end);
    return run;
  }

  /** Fails when the entry is damaged. */
  async lastCalibrationScan(): Promise<CachedCalibration | undefined> {
    const device = this.connectedDevice();
    if (!device) return undefined;
    const key = keyOf(device.serial);
    const text = await this.withCalibrationCacheLock(key, () => keyValue.get(key));
    if (!text || device !== this.connectedDevice()) return undefined;
    const entry = toRecord(JSON.parse(text));
    const date = new Date(toText(entry.date) ?? '');
    const colorReading = ColorReading.fromJSON(entry.colorReading);
    colorReading.created_at = date.toISOString();
    return { date, colorReading };
  }

  /** No entry removes the stored one. What was written for an instrument that went away meanwhile is undone. */
  async setLastCalibrationScanForDevice(device: Colorimeter, entry: CachedCalibration | null): Promise<void> {
    if (entry && entry.colorReading.serial !== device.serial) return;
    const key = keyOf(device.serial);
    const { epoch } = this;
    const isConnected = () => device === this.connectedDevice();
    await this.withCalibrationCacheLock(key, async () => {
      if (!isConnected()) return;
      const before = await keyValue.get(key);
      if (!isConnected()) return;
      try {
        await writeOrRemove(key, entry && JSON.stringify(entry));
      } finally {
        if (!isConnected() && epoch === this.epoch) await writeOrRemove(key, before);
      }
    });
  }

  clearCalibrationCache(serial: string): Promise<void> {
    const key = keyOf(serial);
    return this.withCalibrationCacheLock(key, () => keyValue.remove(key));
  }

  clearAllCalibrationCaches(): Promise<void> {
    this.epoch++;
    const cleared = Promise.all([this.clearBarrier, ...this.operations.values()]).then(async () => {
      const keys = (await keyValue.keys()).filter((key) => key.startsWith(keyPrefix));
      if (keys.length > 0) await keyValue.removeMany(keys);
    });
    this.clearBarrier = cleared.catch(() => {});
    return cleared;
  }

  /** Whether the scan may stand in for a new one of the connected instrument. */
  isCalibrationScanUsable(entry?: CachedCalibration | null): entry is CachedCalibration {
    if (!entry || entry.colorReading.serial !== this.connectedDevice()?.serial) return false;
    return Date.now() - entry.date.getTime() < reuseMs(entry.colorReading);
  }
}
