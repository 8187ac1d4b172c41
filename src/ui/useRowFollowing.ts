import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollViewInstance } from 'react-native';

interface RowOfItems {
  keys: readonly string[];
  activeKey?: string;
  /** Before the first item. */
  start?: number;
  gap: number;
}

/**
 * A row that scrolls to its active item, wherever that was chosen. Browsers tell of the new size of an item but not of
 * its new place, so places follow from the widths.
 */
export function useRowFollowing({ keys, activeKey, start = 0, gap }: RowOfItems) {
  const row = useRef<ScrollViewInstance>(null);
  const [rowWidth, setRowWidth] = useState<number>();
  const [widths, setWidths] = useState<Partial<Record<string, number>>>({});
  const hasScrolled = useRef(false);

  const index = activeKey === undefined ? -1 : keys.indexOf(activeKey);
  const before = keys.slice(0, index).map((key) => widths[key]);
  const width = widths[keys[index]];
  const isKnown = index >= 0 && width !== undefined && !before.includes(undefined);
  const x = isKnown ? before.reduce<number>((sum, one = 0) => sum + one + gap, start) : undefined;

  useEffect(() => {
    if (x === undefined || width === undefined || rowWidth === undefined) return;
    row.current?.scrollTo({ x: Math.max(0, x - (rowWidth - width) / 2), animated: hasScrolled.current });
    hasScrolled.current = true;
  }, [x, width, rowWidth]);

  return {
    /** For the scroll view. */
    rowProps: {
      ref: row,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setRowWidth(nativeEvent.layout.width),
    },
    onItemLayout: (key: string) => (event: LayoutChangeEvent) => {
      const { width: measured } = event.nativeEvent.layout;
      setWidths((others) => ({ ...others, [key]: measured }));
    },
    /** Where the active item is, once that is known. */
    place: x === undefined || width === undefined ? undefined : { x, width },
  };
}
