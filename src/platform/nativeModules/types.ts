import type { Colorimeter } from './Colorimeter.types';
import type { QuilletColor } from './QuilletColor.types';

type Row = Record<string, unknown>;

export interface AppInfo {
  readonly info: {
    /** Edition id. */
    readonly theme: string;
    readonly appVersion: string;
    readonly casPlatformID: string;
    readonly isChinaTarget: boolean;
    readonly installer_package_name?: string;
    readonly prefer_companion_device_api?: boolean;
  };
  readonly package_name: string;
  /** Either text may be empty. */
  fetchLegacyToken(): Promise<{ email: string; kwtoken: string }>;
  /** Android: comparisons of an earlier generation of the app. */
  fetchInspectionHistory(options: { email: string }): Promise<Row[]>;
}

export interface ZipArchive {
  /** Settles when every file is written. A stopped one fails. */
  unzip(archive: string, folder: string, signal?: AbortSignal): Promise<void>;
}

/** What an Android company profile forbids. */
export interface DevicePolicyInfo {
  disallowBluetooth: boolean;
  disallowBluetoothSharing: boolean;
  disallowConfigBluetooth: boolean;
  hasActiveAdmins: boolean;
  activeAdminCount: number;
  adminPackages: string[];
}

export interface DevicePolicy {
  getDevicePolicyInfo(): Promise<DevicePolicyInfo>;
}

export interface IntentLauncher {
  share(options: {
    share_type: string;
    file_path: string;
    dialog_text: string;
    mime_type: string;
  }): Promise<void>;
  /** An empty text when nothing was picked. Fails for a picture that can't be shown. */
  askUserForPhotoSource(options: { dialog_title: string }): Promise<{ uri: string }>;
}

/** Data of an earlier generation of the app on ios. */
export interface LegacyRealmMigration {
  fetchLegacyPalettes(): Promise<Row[]>;
  fetchLegacyPaletteItems(): Promise<Row[]>;
  fetchLegacyScanHistory(): Promise<Row[]>;
  fetchLegacyInspectionHistory(): Promise<Row[]>;
}

export interface NativeModules {
  readonly Colorimeter: Colorimeter;
  readonly QuilletColor: QuilletColor;
  readonly AppInfo: AppInfo;
  readonly QIZipArchive: ZipArchive;
  /** Android. */
  readonly DevicePolicy?: DevicePolicy;
  /** Android. */
  readonly IntentLauncher?: IntentLauncher;
  /** ios. */
  readonly LegacyRealmMigration?: LegacyRealmMigration;
}
