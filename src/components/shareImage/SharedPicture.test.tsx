/*
 * Checks when `SharedPicture` captures its content, what it shares and how it ends. Capturing and
 * sharing are mocked and the clock is fake, so each test decides when pictures arrive, when time
 * runs out and when the capture finishes.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type PropsWithChildren, Suspense, use } from 'react';
import { Text } from 'react-native';
import * as exportFiles from '@/export/exportFiles';
import * as platform from '@/platform/capture';
import { ArrivingPicture } from './ArrivingPicture';
import { SharedPicture } from './SharedPicture';

const longestWaitMs = 10_000;
const onShared = jest.fn();
const onFailure = jest.fn();
const capture = jest.spyOn(platform, 'capture');
const share = jest.spyOn(exportFiles, 'share').mockResolvedValue();

const picture = (name: string) => (
  <ArrivingPicture key={name} testID={name} address={`https://pictures.test/${name}`}>
    <Text>{`in place of ${name}`}</Text>
  </ArrivingPicture>
);

/**
 * Opened without names there is nothing to wait for, so the capture starts at once. The empty
 * `act` lets promises that are already resolved run on before the test continues.
 */
async function open(...names: string[]) {
  const view = await render(
    <SharedPicture longestWaitMs={longestWaitMs} onShared={onShared} onFailure={onFailure}>
      {names.map(picture)}
    </SharedPicture>,
  );
  await act(async () => {});
  return view;
}

/**
 * Stands in for the platform's load events. Hidden elements are included so that the picture is
 * found even where it is hidden from accessibility.
 */
const report = (event: 'load' | 'error', name: string) =>
  fireEvent(screen.getByTestId(name, { includeHiddenElements: true }), event);

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but keeps implementations, so `share` goes on resolving, while
  // `capture` is set anew below because some tests replace it.
  jest.clearAllMocks();
  capture.mockResolvedValue('file:///caches/shared.jpg');
});
afterEach(() => jest.useRealTimers());

it('waits for all pictures, and takes something else for one that fails', async () => {
  await open('first', 'second');
  await report('load', 'first');
  expect(capture).not.toHaveBeenCalled();
  await report('error', 'second');
  expect(screen.getByText('in place of second')).toBeTruthy();
  expect(screen.queryByText('in place of first')).toBeNull();
  expect(share.mock.calls).toEqual([['/caches/shared.jpg', 'image/jpg', 'images']]);
  expect(onShared).toHaveBeenCalledTimes(1);
});

it('shares what is there when a picture never arrives', async () => {
  await open('lost');
  capture.mockImplementation(async () => {
    // In a browser it would wait for the picture once more.
    expect(screen.container.queryAll(({ type }) => type === 'Image')).toEqual([]);
    return 'file:///caches/shared.jpg';
  });
  await act(async () => jest.advanceTimersByTime(longestWaitMs));
  expect(share).toHaveBeenCalledTimes(1);
  // A picture that is late is no failure; the share goes ahead without it.
  expect(onFailure).not.toHaveBeenCalled();
});

// `onShared` is called even here, next to `onFailure`, so it marks the end and not a success.
it('ends also when nothing could be taken', async () => {
  capture.mockResolvedValue(undefined);
  await open();
  expect(share).not.toHaveBeenCalled();
  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(onShared).toHaveBeenCalledTimes(1);
});

/**
 * A promise that never settles keeps the component that reads it suspended for as long as the test
 * needs.
 */
const never = new Promise<never>(() => {});

function Page({ isPutAway, children }: PropsWithChildren<{ isPutAway: boolean }>) {
  if (isPutAway) use(never);
  return children;
}

// A suspended page is hidden but not unmounted, so a capture under way must still be shared and
// reported.
it('ends on a page that is put away meanwhile', async () => {
  let finish = (_address: string) => {};
  // Keeps the resolver, so the capture finishes only after the page has been put away.
  capture.mockReturnValue(new Promise((resolve) => (finish = resolve)));
  const page = (isPutAway: boolean) => (
    <Suspense>
      <Page isPutAway={isPutAway}>
        <SharedPicture longestWaitMs={longestWaitMs} onShared={onShared}>
          {[]}
        </SharedPicture>
      </Page>
    </Suspense>
  );
  const { rerender } = await render(page(false));
  await act(async () => {});
  await rerender(page(true));
  await act(async () => finish('file:///caches/shared.jpg'));
  expect(share).toHaveBeenCalledTimes(1);
  expect(onShared).toHaveBeenCalledTimes(1);
});

// The counterpart to the page put away: after a real unmount the finished capture is dropped, with
// neither a share nor a call of `onShared`.
it('shares nothing that has gone away meanwhile', async () => {
  let finish = (_address: string) => {};
  capture.mockReturnValue(new Promise((resolve) => (finish = resolve)));
  const { unmount } = await open();
  await unmount();
  await act(async () => finish('file:///caches/shared.jpg'));
  expect(share).not.toHaveBeenCalled();
  expect(onShared).not.toHaveBeenCalled();
});
