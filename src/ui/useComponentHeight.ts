import type { LayoutChangeEvent } from 'react-native';
import { useComponentSize } from './useComponentSize';

/** As `useComponentSize`, but only the height, 0 until the first layout. */
export function useComponentHeight(): [number, (event: LayoutChangeEvent) => void] {
  const [size, onLayout] = useComponentSize();
  return [size?.height ?? 0, onLayout];
}
