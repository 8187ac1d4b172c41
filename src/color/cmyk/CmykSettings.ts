interface WriteOptions {
  /** For changes that the user did not make. */
  skipAnalytics?: boolean;
}

/** The settings in which the user chooses how CMYK values are made. */
export interface CmykSettings {
  getColorNotation(): Promise<string>;
  setColorNotation(notation: 'lab'): Promise<void>;
  getCmykProfile(): Promise<string | null>;
  setCmykProfile(profile: string, options?: WriteOptions): Promise<void>;
  getCmykIntent(): Promise<string | null>;
  setCmykIntent(intent: string, options?: WriteOptions): Promise<void>;
}
