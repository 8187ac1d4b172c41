/*
 * Checks which scan is undone when none is chosen: age counts and not the slot, and own scans go
 * before those of colleagues.
 */
import { ColorReading } from '@/color/ColorReading';
import { fillSlot, newestScan, removeScan, type Slots } from './changeSamples';

/**
 * `second` fills a single digit, so it must be from 0 to 9.
 */
const scan = (serial: string, second: number) =>
  new ColorReading({ serial, created_at: `2026-01-01T12:00:0${second}.000Z` });

describe('without a choice, "Undo" takes', () => {
  const [first, second, third, refill] = [1, 2, 3, 4].map((time) => scan('mine', time));
  const [theirs, theirNewest] = [5, 6].map((time) => scan('theirs', time));
  // Removing the first leaves [null, second, third]; the refill then lands in slot 0, ahead of
  // older scans.
  const refilled = fillSlot(refill)(removeScan(first)([first, second, third]));

  it.each<[string, Slots, ColorReading | undefined]>([
    ['the newest scan, which may have filled a slot again', refilled, refill],
    ["the own one before a colleague's", [first, theirs, null], first],
    ["a colleague's where there is no own one", [theirNewest, theirs], theirNewest],
    ['nothing where there is none', [null, null], undefined],
  ])('%s', (_, slots, expected) => expect(newestScan(slots, 'mine')).toBe(expected));
});
