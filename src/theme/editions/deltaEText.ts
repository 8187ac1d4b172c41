/** Names a color difference by the first band that it lies below. */
export function deltaEText(deltaE: number, bands: readonly [limit: number, text: string][], beyond: string) {
  return bands.find(([limit]) => deltaE < limit)?.[1] ?? beyond;
}
