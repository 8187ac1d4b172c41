/*
 * Drives the gesture responder with made-up layout and touch events and checks what its three
 * handlers are told. Each test opens a plot first, as a finger finds no tick before the size is
 * known. Time is faked, so the hold can be stepped through to the millisecond.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { TestInstance } from 'test-renderer';
import { ChartGestureResponder } from './ChartGestureResponder';

/**
 * Of a layout 350 wide, these leave 300 for the plot, from 20 to 320.
 */
const dims = { padding: { top: 0, bottom: 0, left: 20, right: 30 } };
const handlers = { onTickHighlight: jest.fn(), onInteractionStart: jest.fn(), onInteractionEnd: jest.fn() };

const send = (event: string, nativeEvent: object) =>
  fireEvent(screen.root as TestInstance, event, { nativeEvent });

/** A plot 300 wide. */
async function open(ticks: number[]) {
  const data = ticks.map((x) => ({ x, y: 0 }));
  await render(<ChartGestureResponder enabled data={data} dims={dims} {...handlers} />);
  await send('layout', { layout: { width: 350, height: 100 } });
}

/**
 * Page and chart share the same x here, so one number sets both the tick and the distance a finger
 * has moved.
 */
const touch = (event: 'Grant' | 'Move' | 'Release', locationX = 100) =>
  send(`responder${event}`, { locationX, pageX: locationX, pageY: 0 });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

// Three ticks make bands that start at 20, 120 and 220, while the ticks themselves are at 20, 170
// and 320. Equal x values count as one tick.
it.each([
  ['left of the plot', [1, 2, 3], 5, { tickIndex: 0, x: 20 }],
  ['at the end of the first band', [1, 2, 3], 119.9, { tickIndex: 0, x: 20 }],
  ['at the start of the second band', [1, 2, 3], 120, { tickIndex: 1, x: 170 }],
  ['right of the plot', [1, 2, 3], 345, { tickIndex: 2, x: 320 }],
  ['where curves share a wavelength', [1, 1, 2], 200, { tickIndex: 1, x: 320 }],
  ['where there is only one', [1], 200, { tickIndex: 0, x: 20 }],
])('finds the tick for a finger %s', async (_, ticks, fingerX, expected) => {
  await open(ticks);
  await touch('Grant', fingerX);
  expect(handlers.onTickHighlight).toHaveBeenLastCalledWith(expected);
});

// 110 is still in the first band and tells nothing new. The release sends null, seen here as
// undefined, and forgets the tick, so the same one is told again.
it('tells of a tick once while a finger moves within it', async () => {
  await open([1, 2, 3]);
  await touch('Grant', 30);
  await touch('Move', 110);
  await touch('Move', 130);
  await touch('Move', 30);
  await touch('Release');
  await touch('Grant', 30);
  const ticks = handlers.onTickHighlight.mock.calls.map(([tick]) => tick?.tickIndex);
  expect(ticks).toEqual([0, 1, 0, undefined, 0]);
});

// The move by 2 is within the 10 points allowed at rest, so the hold goes on.
it('tells of a finger that rests, and of its end', async () => {
  await open([1, 2]);
  await touch('Grant', 100);
  await touch('Move', 102);
  jest.advanceTimersByTime(149);
  expect(handlers.onInteractionStart).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(handlers.onInteractionStart).toHaveBeenCalledTimes(1);
  await touch('Release');
  expect(handlers.onTickHighlight).toHaveBeenLastCalledWith(null);
  expect(handlers.onInteractionEnd).toHaveBeenCalledTimes(1);
});

it('leaves a finger that moves at once to the page', async () => {
  await open([1, 2]);
  await touch('Grant', 100);
  await touch('Move', 115);
  jest.advanceTimersByTime(1000);
  expect(handlers.onInteractionStart).not.toHaveBeenCalled();
});

// The end must also stop the timer, or a start would follow it with nothing left to end it.
it('ends the touch of a chart that disappears', async () => {
  await open([1, 2]);
  await touch('Grant');
  await screen.unmount();
  expect(handlers.onInteractionEnd).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1000);
  expect(handlers.onInteractionStart).not.toHaveBeenCalled();
});
