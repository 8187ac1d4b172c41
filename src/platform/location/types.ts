/**
 * Describes a position in decimal degrees and the sources that can supply it.
 */
export interface Position {
  latitude: number;
  longitude: number;
}

export interface Location {
  providers(): Promise<{ gps: boolean; network: boolean }>;
  position(): Promise<Position>;
}
