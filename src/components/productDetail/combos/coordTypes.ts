export interface CoordType {
  key: string;
  /** English in every language. */
  label: string;
  shortLabel: string;
  /** By which the hue turns. */
  degrees: readonly number[];
}

/** The harmonies of a color. */
export const CoordTypes: readonly CoordType[] = [
  { key: 'complementary', label: 'Complementary', shortLabel: 'C', degrees: [180] },
  { key: 'triadic', label: 'Triadic', shortLabel: 'Tr', degrees: [120, -120] },
  { key: 'analogous', label: 'Analogous', shortLabel: 'A', degrees: [30, -30] },
  { key: 'tetradic', label: 'Tetradic', shortLabel: 'Te', degrees: [90, -90, 180] },
  { key: 'split_complementary', label: 'Split Complementary', shortLabel: 'SC', degrees: [150, -150] },
];
