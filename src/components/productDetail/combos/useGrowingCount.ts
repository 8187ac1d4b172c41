import { useEffect, useState } from 'react';

const step = 20;
const pauseMs = 50;

/** How many rows of a long list to draw by now. For lists that scroll with their page and so must have all rows. */
export function useGrowingCount(total: number): number {
  const [count, setCount] = useState(step);
  useEffect(() => {
    if (count >= total) return;
    const timer = setTimeout(() => setCount(count + step), pauseMs);
    return () => clearTimeout(timer);
  }, [count, total]);
  return Math.min(count, total);
}
