/** Between two labels, in points. */
const gap = 4;

/** About: characters can't be measured before they are drawn. */
export const labelWidth = (text: string, size: number): number =>
  [...text].reduce((width, character) => width + size * (/[-.,:/ ]/.test(character) ? 0.3 : 0.57), 0);

export interface TickLabel {
  value: number;
  text: string;
  /** Where its middle is in the drawing. */
  place: number;
}

/** Every second, third … label, so that none touches its neighbour. The lit one is always among them. */
export function labelsWithRoom(labels: readonly TickLabel[], size: number, lit?: number): TickLabel[] {
  const touch = (one: TickLabel, other: TickLabel) =>
    Math.abs(one.place - other.place) < (labelWidth(one.text, size) + labelWidth(other.text, size)) / 2 + gap;
  const everyNth = (step: number) => labels.filter((_, index) => index % step === 0);
  const hasRoom = (kept: readonly TickLabel[]) =>
    !kept.some((label, index) => index > 0 && touch(kept[index - 1], label));

  let step = 1;
  while (!hasRoom(everyNth(step))) step++;
  const litLabel = labels.find(({ value }) => value === lit);
  if (!litLabel) return everyNth(step);
  return [...everyNth(step).filter((label) => label !== litLabel && !touch(label, litLabel)), litLabel];
}

/** Moves places up by as much as their labels need; counted from the lowest, as heights grow downwards. */
export function spreadUpwards(places: readonly number[], distance: number): number[] {
  const spread = [...places];
  const fromBelow = places.map((_, index) => index).sort((a, b) => places[b] - places[a]);
  fromBelow.forEach((index, rank) => {
    if (rank > 0) spread[index] = Math.min(places[index], spread[fromBelow[rank - 1]] - distance);
  });
  return spread;
}

/** Those that can be written with so many decimals: a label never names another value than its line. */
export const ticksWithDecimals = (ticks: readonly number[], decimals: number): number[] =>
  ticks.filter((tick) => Math.abs(tick - Number(tick.toFixed(decimals))) < 1e-9);
