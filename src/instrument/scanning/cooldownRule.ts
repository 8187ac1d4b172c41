/** Brantix instruments grow warm: each scan costs them this much rest, and they get it back as time passes. */
const deficitPerScanMs = 30_000;

const rampStartMs = 160_000;
const rampFactor = 0.18;
const excessThresholdMs = 301_000;
const maxExcessCooldownS = 15;

export const standardCooldownS = 5;

export const deficitAfterScan = (deficitMs: number, restMs: number): number =>
  Math.max(0, deficitMs + deficitPerScanMs - restMs);

/** Seconds; they rise to 31 up to the threshold, and begin with 1 again above it. */
export function cooldownForDeficit(deficitMs: number): number {
  if (deficitMs > excessThresholdMs)
    return Math.min(Math.ceil((deficitMs - excessThresholdMs) / 1000), maxExcessCooldownS);
  const rampMs = Math.max(0, deficitMs - rampStartMs) * rampFactor;
  return Math.ceil(standardCooldownS + rampMs / 1000);
}
