/*
 * Checks which times count as lost when the cloud names pauses that a file has or hasn't seen,
 * with one database kept through all looks.
 */
import { openTestDatabase } from '../testing/openTestDatabase';
import { type LostTimes, lookAtPauses } from './lostTimes';

it('takes no pause for new that comes before a known one', async () => {
  const { db } = await openTestDatabase();
  const startIn = (year: number, until = year) => ({
    id: `${year} ${until}`,
    from: `${year}-01-01T00:00:00.000Z`,
    until: `${until}-01-02T00:00:00.000Z`,
  });
  const look = async (...pauses: ReturnType<typeof startIn>[]) => {
    let found: LostTimes | undefined;
    await lookAtPauses(db, pauses, async (_, lost) => {
      found = lost;
    });
    return ['2011', '2013', '2015'].filter((year) => found?.has(`${year}-06-01T00:00:00.000Z`));
  };
  const [forgotten, first, second] = [2010, 2012, 2014].map((year) => startIn(year));
  // Both are new, but each lasts a day in January, and no June lies within.
  expect(await look(first, second)).toEqual([]);
  // Copies from before the second start are put back, the later one by services whose clock stands wrong.
  expect(await look(forgotten, first, startIn(2013, 9000))).toEqual(['2013', '2015']);
  // This pause ends before the last look, so everything after its start in 2014 counts as lost.
  expect(await look(forgotten, first, startIn(2014, 2001))).toEqual(['2015']);
});
