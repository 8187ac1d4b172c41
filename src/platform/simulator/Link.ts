/*
 * Plays the open connection to one instrument: it lets simulated time pass for each request and
 * then reads or changes the instrument. It keeps no copy of the instrument but looks it up in the
 * shared list by serial, so changes made elsewhere count even during a request. Scans queue behind
 * each other, while the other requests don't wait for them. Closing wakes the waiting requests,
 * which then reject as not connected.
 */
import { hasWorkbench } from '../bench/hasWorkbench';
import type { DeviceInfo, ScanRecord, VerificationResult } from '../nativeModules/Colorimeter.types';
import type { Clock } from './Clock';
import { findCalibrationFailure, verify } from './calibration';
import { failures, toError } from './failures';
import { type Instrument, isCalibrationValid, toDeviceInfo } from './Instrument';
import type { InstrumentList } from './InstrumentList';
import { findScanRefusal, type ScanKind, scanColor, scanForCalibration } from './scan';

const callMs = 50;
const setCalibrationMs = 300;
const fallsAsleepMs = 60_000;

/** The connection to one instrument. Whatever still runs when it closes fails. */
export class Link {
  private isOpen = true;
  /**
   * The end of the scan queue. It never rejects, or one failed scan would block those after it.
   */
  private lastScan: Promise<unknown> = Promise.resolve();
  private lastUsedAt = 0;
  private sleepTimer?: ReturnType<typeof setTimeout>;

  constructor(
    readonly ids: Pick<Instrument, 'serial' | 'peripheral_id'>,
    private readonly instruments: InstrumentList,
    private readonly clock: Clock,
    private readonly os: 'android' | 'ios',
  ) {
    this.stayAwake();
  }

  close(): void {
    // The flag has to change before `notify`, because the waiting calls look at it again right
    // then.
    this.isOpen = false;
    clearTimeout(this.sleepTimer);
    this.clock.notify();
  }

  /** Starts the time anew after which the instrument falls asleep. */
  stayAwake(): void {
    this.lastUsedAt = performance.now();
    this.planSleep();
  }

  /**
   * Counts from the last use, not from now, so a new speed keeps the idle time already spent:
   * after 20 s at speed 2 the limit is 30 s, and 10 s are left.
   */
  planSleep(): void {
    clearTimeout(this.sleepTimer);
    // Only the workbench has the button that wakes it.
    if (!hasWorkbench || this.current().keepAlive) return;
    this.sleepTimer = setTimeout(
      () => this.instruments.update({ ...this.current(), awake: false }),
      this.clock.after(fallsAsleepMs, this.lastUsedAt) - performance.now(),
    );
  }

  setKeepAlive(keepAlive: boolean): void {
    // Stored first, because `stayAwake` plans the sleep from the stored flag: true leaves no
    // timer, false starts a full one.
    this.instruments.update({ ...this.current(), keepAlive });
    this.stayAwake();
  }

  async getDeviceInfo(): Promise<DeviceInfo> {
    return toDeviceInfo(await this.spend(callMs));
  }

  async checkIsCalibrated(): Promise<boolean> {
    return isCalibrationValid(await this.spend(callMs));
  }

  requestColorScan(measurementMode?: string): Promise<ScanRecord> {
    return this.scan('scan', () => {
      const { instrument, record } = scanColor(this.current(), measurementMode);
      this.instruments.update(instrument);
      return record;
    });
  }

  requestCalibrationScan(): Promise<ScanRecord> {
    return this.scan('calibration', () => scanForCalibration(this.current()));
  }

  async setCalibration(readings: readonly unknown[]): Promise<void> {
    const instrument = await this.spend(setCalibrationMs);
    // A failure leaves the old calibration as it was. Success restarts the count: calibrated at
    // 1250 scans, a model with a shutter stays valid up to 1300, as 1301 - 1250 is more than 50.
    const failure = findCalibrationFailure(readings);
    if (failure) throw toError(failure);
    this.instruments.update({
      ...instrument,
      calibrated: true,
      last_cal_scan_count: instrument.scan_count,
    });
    this.stayAwake();
  }

  async computeVerificationScans(readings: readonly unknown[]): Promise<VerificationResult[]> {
    return verify(await this.spend(callMs), readings);
  }

  private current(): Instrument {
    return this.instruments.get(this.ids.serial);
  }

  /** Lets the instrument work for a while. */
  private async spend(ms: number): Promise<Instrument> {
    await this.clock.waitFor(() => !this.isOpen, this.clock.after(ms));
    if (!this.isOpen) throw toError(failures.notConnected);
    return this.current();
  }

  /** The scan that runs can still be made shorter. */
  private async spendScanTime(kind: ScanKind): Promise<void> {
    const start = performance.now();
    // Worked out anew at each notification: if a 4000 ms scan is cut to 1000 ms after 1500 ms, the
    // next one ends it. Making it longer has no effect, since the deadline below stays at the
    // first value.
    const end = () => this.clock.after(this.current().ms[kind], start);
    await this.clock.waitFor(() => !this.isOpen || performance.now() >= end(), end());
    if (!this.isOpen) throw toError(failures.notConnected);
  }

  /** Scans run one after the other: a warm-up may come while the user scans. */
  private scan(kind: ScanKind, take: () => ScanRecord): Promise<ScanRecord> {
    // The checks run when the scan's turn comes, not when it is requested, since an earlier scan
    // may have changed the instrument or the link may have closed.
    const scan = this.lastScan.then(async () => {
      if (!this.isOpen) throw toError(failures.notConnected);
      const refusal = findScanRefusal(this.current(), kind, this.os);
      if (refusal) throw toError(refusal);
      this.stayAwake();
      await this.spendScanTime(kind);
      // Again after the scan, so that the idle time counts from its end.
      this.stayAwake();
      return take();
    });
    this.lastScan = scan.catch(() => undefined);
    return scan;
  }
}
