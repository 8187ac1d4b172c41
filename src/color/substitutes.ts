/**
 * Few libraries have been measured in these batches. Where one hasn't, M2 takes the place of M0, M1 and M3, and the SCI
 * of all other instruments that of a Color Zephor Pro.
 */
export const substitutes: Partial<Record<string, string>> = {
  'cz2-0': 'cz2-2',
  'cz2-1': 'cz2-2',
  'cz2-3': 'cz2-2',
  'bx1-3': 'bx1-2',
};
