/*
 * Checks for both lists that an added page draws just the added row, while a changed `extraData`
 * draws all rows again. Each row writes its item to a shared array as it is drawn, which shows
 * what was drawn and in what order.
 */
import { render } from '@testing-library/react-native';
import { cloneElement } from 'react';
import { Text } from 'react-native';
import { LoadMoreFlatList } from './LoadMoreFlatList';
import { LoadMoreSectionList } from './LoadMoreSectionList';

const drawn: string[] = [];

function renderItem({ item }: { item: string }) {
  drawn.push(item);
  return <Text>{item}</Text>;
}

const loadMore = jest.fn();
const today = { key: 'today', data: ['a', 'b'] };
const yesterday = { key: 'yesterday', data: ['c'] };

it.each([
  [
    'list',
    <LoadMoreFlatList key="" loadMore={loadMore} renderItem={renderItem} data={['a', 'b']} />,
    { data: ['a', 'b', 'c'] },
  ],
  [
    'list with sections',
    <LoadMoreSectionList key="" loadMore={loadMore} renderItem={renderItem} sections={[today]} />,
    { sections: [today, yesterday] },
  ],
])('draws only the new rows of a %s', async (_, list, withNextPage) => {
  // The array outlives a test case, so it is emptied before the next list is drawn.
  drawn.length = 0;
  const { rerender } = await render(list);
  await rerender(cloneElement(list, withNextPage));
  expect(drawn).toEqual(['a', 'b', 'c']);
  await rerender(cloneElement(list, { ...withNextPage, extraData: 'b is chosen' }));
  // Three draws so far, and all three rows once more.
  expect(drawn).toHaveLength(6);
});
