interface DeltaBand {
  /** A colour difference of this size belongs to the next band. */
  below: number;
  color: string;
  stars: 0 | 1 | 2 | 3 | 4 | 5;
  /** Without a unit, as the formula gives that. */
  range: string;
}

const bands: DeltaBand[] = [
  { below: 1, color: '#29EB84', stars: 5, range: '< 1.0' },
  { below: 1.5, color: '#91EA2A', stars: 4, range: '1.0 to 1.5' },
  { below: 2, color: '#C4E82D', stars: 3, range: '1.5 to 2.0' },
  { below: 3, color: '#EACA2A', stars: 2, range: '2.0 to 3.0' },
  { below: 4, color: '#E8862A', stars: 1, range: '3.0 to 4.0' },
];
const worst: DeltaBand = { below: Number.POSITIVE_INFINITY, color: '#EA2A4A', stars: 0, range: '> 4.0' };

/** How good a colour difference is, the same on every screen. */
export const deltaBand = (deltaE: number): DeltaBand => bands.find(({ below }) => deltaE < below) ?? worst;

export const deltaColor = (deltaE: number): string => deltaBand(deltaE).color;
