import { surfaceSamples } from '@/platform/simulator/surfaceSamples';

const even = (reflectance: number) => surfaceSamples['white tile'].map(() => reflectance);

/** Instruments send the last value of a curve twice. */
const tile = (sort_order: number, name: string, code: string, curve: number[]) => ({
  name,
  code,
  normalized: [...curve, curve[curve.length - 1]],
  sort_order,
});

/** What the factory measured when it calibrated an instrument. The service lists the tiles in no order. */
export const factoryTiles = [
  tile(4, 'Green', 'T-GN', surfaceSamples['green tile']),
  tile(0, 'White', 'T-WH', surfaceSamples['white tile']),
  tile(6, 'Yellow', 'T-YE', surfaceSamples.yellow),
  tile(3, 'Black', 'T-BK', even(0.03)),
  tile(1, 'Light Grey', 'T-G1', even(0.5)),
  tile(5, 'Blue', 'T-BL', surfaceSamples['blue tile']),
  tile(2, 'Dark Grey', 'T-G2', even(0.18)),
];
