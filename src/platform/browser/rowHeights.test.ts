/*
 * Checks how row offsets follow from the heights noted so far.
 */
import { createRowHeights } from './rowHeights';

it('takes rows that nobody has drawn for usual ones, and moves all behind one that grows', () => {
  const heights = createRowHeights();
  const offsets = () => [0, 1, 2, 3, 4].map((row) => heights.placeOf(row).offset);
  // Heights 100 and 50 make 75 the usual one, so row 2 starts at 75 + 100 = 175. With 150 and 50
  // it is 100, and row 2 starts at 250.
  heights.note(1, 100);
  heights.note(3, 50);
  expect(offsets()).toEqual([0, 75, 175, 250, 300]);
  heights.note(1, 150);
  expect(offsets()).toEqual([0, 100, 250, 350, 400]);
  expect(heights.placeOf(3).length).toBe(50);
});
