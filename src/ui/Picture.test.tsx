/*
 * Checks when Picture shows its children in place of the image, and which callbacks run when a
 * file can't be found. Both tests go through open, which draws a Picture and records its callbacks
 * in order.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { files } from '@/platform/files';
import { Picture } from './Picture';

const events: string[] = [];
const open = async (address: string) => {
  // The list is shared by the tests, so events of an earlier one would spoil the check of the
  // order.
  events.length = 0;
  await render(
    <Picture
      address={address}
      testID="picture"
      onError={() => events.push('error')}
      onLoadEnd={() => events.push('end')}
    >
      <Text>in its place</Text>
    </Picture>,
  );
};

it('leaves its place to others until it can be shown', async () => {
  await open('https://pictures.test/a.png');
  expect(screen.getByText('in its place')).toBeTruthy();
  await fireEvent(screen.getByTestId('picture'), 'load');
  expect(screen.queryByText('in its place')).toBeNull();
});

it('says that a file is missing', async () => {
  jest.spyOn(files, 'viewAddress').mockRejectedValue(new Error('There is no such file'));
  await open('file:///a.png');
  expect(events).toEqual(['error', 'end']);
  expect(screen.getByText('in its place')).toBeTruthy();
});
