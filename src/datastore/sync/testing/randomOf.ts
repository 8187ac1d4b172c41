/** Random choices that are the same in each run of a test. */
export function randomOf(seed: number) {
  let state = seed;
  /** From 0. */
  const below = (limit: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % limit;
  };
  return { below, pick: <Item>(list: readonly Item[]): Item | undefined => list[below(list.length || 1)] };
}

export type Random = ReturnType<typeof randomOf>;
