/** Until the first row has been drawn. */
const firstGuess = 80;

interface Known {
  sum: number;
  count: number;
}

const nothing: Known = { sum: 0, count: 0 };

/** Tells where each row of a list is, from the heights of those that have been drawn. The others count as usual ones. */
export function createRowHeights() {
  const heights: (number | undefined)[] = [];
  let all = nothing;
  /** What is known of the rows before each one. Lists ask for places all the time, so it's added up once. */
  const before = [nothing];

  const add = ({ sum, count }: Known, height?: number): Known =>
    height === undefined ? { sum, count } : { sum: sum + height, count: count + 1 };

  function knownBefore(index: number): Known {
    for (let row = before.length; row <= index; row++) before[row] = add(before[row - 1], heights[row - 1]);
    return before[index];
  }

  return {
    note(index: number, height: number): void {
      const earlier = heights[index];
      all = earlier === undefined ? add(all, height) : { ...all, sum: all.sum - earlier + height };
      heights[index] = height;
      before.length = Math.min(before.length, index + 1);
    },
    placeOf(index: number) {
      const usual = all.count > 0 ? all.sum / all.count : firstGuess;
      const { sum, count } = knownBefore(index);
      return { offset: sum + (index - count) * usual, length: heights[index] ?? usual };
    },
  };
}
