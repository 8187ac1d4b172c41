/*
 * Checks the grouping by day with times on both sides of a midnight.
 */
import { sectionedByCreatedAt } from './sectionedByCreatedAt';

it('puts records into the days of the phone’s own calendar, in their order', () => {
  // Separate parts are read as local time and months count from 0, so `2024, 0, 6` is January 6 in
  // whatever zone the test runs.
  const at = (uuid: string, ...time: [number, number, number, number, number]) => ({
    uuid,
    locallyCreatedAt: new Date(...time).toISOString(),
  });
  const records = [
    at('night', 2024, 0, 6, 0, 1),
    at('late', 2024, 0, 5, 23, 59),
    at('noon', 2024, 0, 5, 12, 0),
  ];
  const days = sectionedByCreatedAt(records).map(({ title, data }) => [
    title,
    ...data.map(({ uuid }) => uuid),
  ]);
  expect(days).toEqual([
    ['Jan 6, 2024', 'night'],
    ['Jan 5, 2024', 'late', 'noon'],
  ]);
});
