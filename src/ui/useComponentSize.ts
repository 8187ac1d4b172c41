import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

interface Size {
  width: number;
  height: number;
}

/** A view's measured size, nothing until its first layout, with the layout handler to give to the view. */
export function useComponentSize(): [Size | null, (event: LayoutChangeEvent) => void] {
  const [size, setSize] = useState<Size | null>(null);
  return [
    size,
    ({ nativeEvent }) => {
      const { width, height } = nativeEvent.layout;
      // In browsers a page that another one covers has no size until it shows again.
      if (width || height) setSize({ width, height });
    },
  ];
}
