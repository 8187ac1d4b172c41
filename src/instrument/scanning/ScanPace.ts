import { storeActions } from '@/app/state/storeActions';
import { ModelDetector } from '@/color-science/ModelDetector';
import { createTurns } from '@/lib/turns';
import type { Colorimeter } from '../Colorimeter';
import { ConnectionManager } from '../ConnectionManager';
import { cooldownForDeficit, deficitAfterScan, standardCooldownS } from './cooldownRule';
import { type LastScanInfo, lastScanStore } from './lastScanStore';
import type { StageCheck } from './ScanRequestLifecycle';

const digitisingCooldownS = 10;
const warmupIntervalMs = 30_000;
const coldAfterMs = 300_000;

interface PaceRules {
  readonly config: { disableScanCooldown: boolean };
  readonly is_library_manager_scanning: boolean;
}

const isConnected = (device: Colorimeter) => device === ConnectionManager.connectedDevice;

/** What an instrument needs between scans: most of them rest, and the Color Zephor Pro warmth. */
export class ScanPace {
  /** The last scan, of whichever instrument. */
  private lastScanInfo?: LastScanInfo;
  /** Milliseconds of rest that a Brantix still wants, by its serial. */
  private readonly cooldownDeficits = new Map<string | undefined, number>();
  private warmupTimer?: ReturnType<typeof setTimeout>;
  private readonly inTurn = createTurns();

  constructor(private readonly rules: PaceRules) {}

  updateDeviceCooldown(info: LastScanInfo, isStored = true): void {
    const previous = this.lastScanInfo;
    this.lastScanInfo = info;
    if (isStored) void lastScanStore.write(info);
    const seconds = this.findCooldown(info, previous);
    if (seconds !== undefined) storeActions.setDeviceScanningCooldown(seconds);
  }

  /** Before a scan: what came before it, if the app has not heard of any scan yet. */
  async loadLastScan({ serial }: Colorimeter, stageCheck: StageCheck): Promise<void> {
    if (this.lastScanInfo) return;
    const info = await lastScanStore.read(serial);
    stageCheck();
    this.lastScanInfo = info;
  }

  /** An instrument that comes back rests as after its last scan, however long ago that was. */
  reloadScanInfoAndApplyWarmup(device: Colorimeter): Promise<void> {
    return this.inTurn(async () => {
      if (!isConnected(device)) return;
      const info = await lastScanStore.read(device.serial);
      if (!isConnected(device)) return;
      this.lastScanInfo = info;
      this.cooldownDeficits.set(device.serial, 0);
      if (info) this.updateDeviceCooldown(info, false);
      await this.applyWarmupForDevice(device);
    });
  }

  async applyWarmup(): Promise<void> {
    const { connectedDevice } = ConnectionManager;
    if (connectedDevice) await this.inTurn(() => this.applyWarmupForDevice(connectedDevice));
  }

  /** Nothing when the running cooldown stays as it is. */
  private findCooldown(
    { scan: { model, serial }, scanStartedAt }: LastScanInfo,
    previous?: LastScanInfo,
  ): number | undefined {
    if (this.rules.config.disableScanCooldown) return 0;
    if (this.rules.is_library_manager_scanning && ModelDetector.isBrantix3(model)) return digitisingCooldownS;
    if (!ModelDetector.isBrantix(model)) return standardCooldownS;
    if (!previous || previous.scan.serial !== serial) return undefined;
    const deficitMs = deficitAfterScan(
      this.cooldownDeficits.get(serial) ?? 0,
      scanStartedAt - previous.scanFinishedAt,
    );
    this.cooldownDeficits.set(serial, deficitMs);
    return cooldownForDeficit(deficitMs);
  }

  /** After a long rest a scan that nobody sees warms it. The attempts go on while it is connected. */
  private async applyWarmupForDevice(device: Colorimeter): Promise<void> {
    if (!isConnected(device) || !device.isColorZephorPro()) return;
    clearTimeout(this.warmupTimer);
    this.warmupTimer = setTimeout(() => void this.applyWarmup(), warmupIntervalMs);
    const scanStartedAt = Date.now();
    if (this.lastScanInfo && scanStartedAt - this.lastScanInfo.scanFinishedAt < coldAfterMs) return;
    const scan = await device.requestCalibrationScan().catch(() => undefined);
    if (scan && isConnected(device))
      this.updateDeviceCooldown({ scan, scanStartedAt, scanFinishedAt: Date.now() });
  }
}
