/*
 * A SectionList that asks for its next page half a screen before the end and draws its items
 * through `ListRow`, which leaves unchanged rows alone.
 */
import type { Ref } from 'react';
import { SectionList, type SectionListProps } from 'react-native';
import { ListRow, rowsPerBatch } from './ListRow';
import { useLoadMoreOnEndReached } from './useLoadMoreOnEndReached';

interface LoadMoreSectionListProps<Item, Section> extends SectionListProps<Item, Section> {
  /** Fetches the next page and adds it to the sections. */
  loadMore: () => unknown;
  /**
   * Taken out before the spread, so it never reaches the SectionList, which finds its rows in
   * `sections`.
   */
  data?: unknown;
  ref?: Ref<SectionList<Item, Section>>;
}

export function LoadMoreSectionList<Item, Section>({
  loadMore,
  data: _,
  renderItem,
  ...props
}: LoadMoreSectionListProps<Item, Section>) {
  const onEndReached = useLoadMoreOnEndReached(loadMore);
  return (
    <SectionList
      maxToRenderPerBatch={rowsPerBatch}
      {...props}
      renderItem={(info) => <ListRow {...info} renderItem={renderItem} extraData={props.extraData} />}
      onEndReachedThreshold={0.5}
      onEndReached={onEndReached}
    />
  );
}
