/** What lists show of a printing profile. */
export interface ProfileEntry {
  id: string;
  name: string;
  description: string;
  group: 'recommended' | 'reference' | 'legacy' | 'user';
  region?: string;
  /** Size of the file. */
  bytes: number;
  iccVersion: string;
  state: 'remote' | 'downloading' | 'cached' | 'error';
  /** From 0 to 1, while downloading. */
  progress?: number;
}
