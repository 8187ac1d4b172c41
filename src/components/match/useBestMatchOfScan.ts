/*
 * Remembers which scans still wait for a best match and attaches it when an answer about one
 * arrives. A scan has to be announced with expectMatch first; answers about others are ignored.
 */
import { useRef, useState } from 'react';
import { currentSession, type Session } from '@/account/currentSession';
import type { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { attachAndStoreTopHitToColorReading } from '@/search/attachAndStoreTopHitToColorReading';
import type { ProductSearchResult } from '@/search/ProductSearchResult';

/** Keeps each scan with its best match, which comes with the first answer about it, however late. */
export function useBestMatchOfScan() {
  const [scanCount, setScanCount] = useState(0);
  // Weak keys, so a scan that never gets an answer can still be freed. The session is the one in
  // which the scan was made.
  const unmatched = useRef(new WeakMap<ColorReading, Session>());

  function expectMatch(scan: ColorReading) {
    unmatched.current.set(scan, currentSession());
    setScanCount((count) => count + 1);
  }

  function onAnswer(results: readonly ProductSearchResult[], wrapper?: ColorWrapper | null) {
    const scan = getScan(wrapper);
    const session = scan && unmatched.current.get(scan);
    if (!scan || !session?.isCurrent()) return;
    // Removed before the storing starts, so a second answer arriving meanwhile can't replace the
    // first.
    unmatched.current.delete(scan);
    attachAndStoreTopHitToColorReading(scan, results).catch(() => {
      // It waits for the next answer.
      unmatched.current.set(scan, session);
    });
  }

  return { scanCount, expectMatch, onAnswer };
}
