/*
 * A FlatList that asks for its next page three screens before the end and keeps unchanged rows
 * from being drawn again. A caller can replace the batch size, but not the threshold, as that
 * comes after the spread.
 */
import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { ListRow, rowsPerBatch } from './ListRow';
import { useLoadMoreOnEndReached } from './useLoadMoreOnEndReached';

interface LoadMoreFlatListProps<Item> extends FlatListProps<Item> {
  /** Fetches the next page and adds it to `data`. */
  loadMore: () => unknown;
  ref?: Ref<FlatList<Item>>;
}

export function LoadMoreFlatList<Item>({ loadMore, renderItem, ...props }: LoadMoreFlatListProps<Item>) {
  // Passed on only once `data` is there, so a list without it asks for no further page.
  const onEndReached = useLoadMoreOnEndReached(loadMore);
  return (
    <FlatList
      maxToRenderPerBatch={rowsPerBatch}
      {...props}
      renderItem={(info) => <ListRow {...info} renderItem={renderItem} extraData={props.extraData} />}
      onEndReachedThreshold={3}
      onEndReached={props.data ? onEndReached : undefined}
    />
  );
}
