import { HeaderHeightContext } from '@react-navigation/elements';
import { type RefObject, useContext, useEffectEvent, useLayoutEffect, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { host } from '@/platform/host';

/** Browsers know no `contentInsetAdjustmentBehavior`. */
const isMissing = runsInBrowser && host.os === 'ios';

/** How much of a scroll view lies under the see-through header, where the platform itself makes no room for it. */
export function useCoveredByHeader(view: RefObject<ScrollViewInstance | null>, isAutomatic: boolean) {
  const headerHeight = useContext(HeaderHeightContext) ?? 0;
  const [covered, setCovered] = useState(0);

  function measure() {
    if (!isMissing || !isAutomatic || !view.current) return;
    setCovered(Math.max(0, headerHeight - view.current.getBoundingClientRect().top));
  }
  const onHeaderHeight = useEffectEvent((_height: number) => measure());
  useLayoutEffect(() => onHeaderHeight(headerHeight), [headerHeight]);

  return { covered, measure };
}
