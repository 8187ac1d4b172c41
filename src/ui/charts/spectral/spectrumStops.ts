interface SpectrumStop {
  /** In percent. */
  offset: number;
  color: string;
}

/** Red, green and blue of light of one wavelength, at full strength. */
function pureColor(nm: number): [number, number, number] {
  if (nm < 440) return [(440 - nm) / 60, 0, 1];
  if (nm < 490) return [0, (nm - 440) / 50, 1];
  if (nm < 510) return [0, 1, (510 - nm) / 20];
  if (nm < 580) return [(nm - 510) / 70, 1, 0];
  if (nm < 645) return [1, (645 - nm) / 65, 0];
  return [1, 0, 0];
}

/** The eye grows blind towards both ends of the spectrum. */
function strength(nm: number): number {
  if (nm < 420) return 0.3 + (0.7 * (nm - 380)) / 40;
  return nm < 701 ? 1 : 0.3 + (0.7 * (780 - nm)) / 80;
}

const stopCount = 33;

/** Where the stops begin and end, in nm. */
export const spectrumRange = [390, 710] as const;

/** The colors of light over this range. */
export const spectrumStops: readonly SpectrumStop[] = Array.from({ length: stopCount }, (_, index) => {
  const nm = spectrumRange[0] + 10 * index;
  const channels = pureColor(nm).map((channel) => Math.round(255 * (channel * strength(nm)) ** 0.8));
  return { offset: (100 * index) / (stopCount - 1), color: `rgb(${channels.join(', ')})` };
});
