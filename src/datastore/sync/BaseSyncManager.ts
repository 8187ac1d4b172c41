import { SettingsManager } from '@/app/settings/SettingsManager';
import { network } from '@/platform/network';
import type { NetworkState, NetworkType } from '@/platform/network/types';

export enum SyncLogLevel {
  None,
  Minimal,
  Normal,
  Verbose,
}

/** What the sync managers of the app share. */
export class BaseSyncManager {
  /** The latest that the phone told; null while it has told nothing. */
  connectionInfo: NetworkState | null = null;
  isSyncing = false;
  /** Raise it in the console to follow a sync there. */
  logLevel = SyncLogLevel.None;

  constructor() {
    network.onChange((state) => {
      const before = this.connectionInfo;
      this.connectionInfo = state;
      const isNew = before !== null && !(before.isConnected && before.type === state.type);
      if (isNew && state.isConnected) this.onNewNetwork();
    });
  }

  /** The network is back, or another kind of it. */
  protected onNewNetwork(): void {}

  /** Whether the kind of network, and what the user allows, let a sync run. */
  async _networkIsOK(): Promise<boolean> {
    const type = await this.networkType();
    return type !== 'none' && !(await this.isWaitingForWifi());
  }

  /** Whether there is a network, and only the user's setting keeps the sync off it. */
  async isWaitingForWifi(): Promise<boolean> {
    return (await this.networkType()) === 'cellular' && SettingsManager.isWifiRequiredOnSync();
  }

  setLogLevel(level: SyncLogLevel): void {
    this.logLevel = level;
  }

  log(...values: unknown[]): void {
    this.logFrom(SyncLogLevel.Normal, values);
  }

  logIfNonZero(count: number, ...values: unknown[]): void {
    this.logFrom(count > 0 ? SyncLogLevel.Minimal : SyncLogLevel.Verbose, values);
  }

  logVerbose(...values: unknown[]): void {
    this.logFrom(SyncLogLevel.Verbose, values);
  }

  private async networkType(): Promise<NetworkType> {
    if (!this.connectionInfo) {
      const state = await network.state().catch(() => null);
      this.connectionInfo ??= state;
    }
    return this.connectionInfo?.type ?? 'none';
  }

  private logFrom(level: SyncLogLevel, values: unknown[]): void {
    if (this.logLevel >= level) console.info('[SYNC]', ...values);
  }
}
