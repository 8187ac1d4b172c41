/** Breaks a text where both lines come closest to the same length; of equal places the first. */
export function breakInTwoLines(text: string): string {
  const words = text.split(' ');
  let best = { unevenness: Number.POSITIVE_INFINITY, count: 0 };
  let firstLength = 0;
  for (let count = 1; count < words.length; count++) {
    firstLength += words[count - 1].length + 1;
    const unevenness = Math.abs(2 * firstLength - text.length);
    if (unevenness < best.unevenness) best = { unevenness, count };
  }
  if (best.count === 0) return text;
  return `${words.slice(0, best.count).join(' ')}\n${words.slice(best.count).join(' ')}`;
}
