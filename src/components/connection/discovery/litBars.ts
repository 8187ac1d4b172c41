interface Range {
  /** In dBm. */
  weakest: number;
  strongest: number;
}

const firstGeneration: Range = { weakest: -85, strongest: -60 };
const others: Range = { weakest: -100, strongest: -65 };

/** How many of five bars stand for the strength of a signal, in dBm. */
export function litBars(rssi: number | undefined, deviceModel: string): number {
  const { weakest, strongest } = deviceModel === 'zephor' ? firstGeneration : others;
  if (rssi === undefined || rssi < weakest) return 0;
  return Math.min(5, Math.round(((rssi - weakest) / (strongest - weakest)) * 5));
}
