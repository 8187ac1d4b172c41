/** What the host application tells the app before its first module loads. */
export interface Host {
  /** Edition id. */
  edition: string;
  os: 'android' | 'ios';
  /** Preferred languages joined by ","; without it the browser's or the phone's own. */
  lang?: string;
  /** On Android the API level. */
  osVersion: string;
  /** Dotted numbers; may end in "-" and a build. */
  appVersion: string;
  platformId: string;
  packageName: string;
  /** Android: the package that installed the app. */
  installer?: string;
  china: boolean;
  companionApi?: boolean;
  /** A sign-in handed over by an earlier app; only ever in memory. */
  legacyEmail?: string;
  legacyToken?: string;
  legacy?: LegacyData;
  /** Without any instrument, not even a simulated one. */
  emulator: boolean;
  /** Where the local services run, when not at the address of the build settings. */
  servicesUrl?: string;
}

type Row = Record<string, unknown>;

/** What an earlier generation of the app left on the phone. */
export interface LegacyData {
  palettes?: Row[];
  palette_items?: Row[];
  chroma_readings?: Row[];
  inspections?: Row[];
}
