/*
 * Checks that updates of a store don't draw a hidden page, and that it shows the latest value when
 * it returns.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useSyncExternalStore } from 'react';
import { Text } from 'react-native';
import { FrozenWhileHidden } from './FrozenWhileHidden';

const scans = { count: 0, notify: () => {}, drawn: [] as number[] };

/**
 * Unsubscribing does nothing, so a scan still notifies the page while it is hidden.
 */
const subscribe = (onChange: () => void) => {
  scans.notify = onChange;
  return () => {};
};

function Page() {
  const count = useSyncExternalStore(subscribe, () => scans.count);
  scans.drawn.push(count);
  return <Text>{`scans: ${count}`}</Text>;
}

const page = (isHidden: boolean) => (
  <FrozenWhileHidden isHidden={isHidden}>
    <Page />
  </FrozenWhileHidden>
);

const scan = () =>
  act(async () => {
    scans.count += 1;
    scans.notify();
  });

it('draws a hidden page only when it shows again', async () => {
  const { rerender } = await render(page(false));
  await scan();
  await act(async () => rerender(page(true)));
  await scan();
  await scan();
  // Drawn with 0, then with 1 after the first scan. The two hidden scans raise the count to 3
  // without a draw.
  expect(scans.drawn).toEqual([0, 1]);
  await act(async () => rerender(page(false)));
  expect(screen.getByText('scans: 3')).toBeOnTheScreen();
});
