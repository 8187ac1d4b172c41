import { useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { inAppScrollView } from '../AppScrollView';

/**
 * Asks for more only after the user has scrolled. While the first rows are being drawn, the last of them counts as
 * the end of the list.
 */
export function PagedFlatList<Item>({ onEndReached, ...props }: FlatListProps<Item>) {
  const isScrolled = useRef(false);
  return (
    <FlatList
      renderScrollComponent={inAppScrollView}
      {...props}
      onScroll={() => {
        isScrolled.current = true;
      }}
      scrollEventThrottle={100}
      onEndReached={(end) => isScrolled.current && onEndReached?.(end)}
    />
  );
}
