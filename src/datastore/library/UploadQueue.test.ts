/*
 * Checks the order in which products take their turns, by asking the queue again and again and
 * marking each answer as done until nothing is left.
 */
import { UploadQueue } from './UploadQueue';

const waiting = ['A1', 'A2', 'B1', 'A3', 'B2'].map((dbid) => ({ dbid, updatedAt: '', groupId: dbid[0] }));

/** All products in their turns. */
function turnsOf(queue: UploadQueue): string[] {
  const done = new Map<string, unknown>();
  const turns: string[] = [];
  for (;;) {
    const next = queue.next(waiting, done).map(({ dbid }) => dbid);
    if (next.length === 0) return turns;
    for (const id of next) done.set(id, true);
    turns.push(next.join(' '));
  }
}

it('puts what has failed after all others, the latest failure last, whatever the library', () => {
  const queue = new UploadQueue();
  function fail(...places: number[]) {
    for (const place of places) queue.noteFailure(waiting[place]);
  }
  expect(turnsOf(queue)).toEqual(['A1 A2', 'B1', 'A3', 'B2']);
  fail(0, 1);
  expect(turnsOf(queue)).toEqual(['B1', 'A3', 'B2', 'A1 A2']);
  // B1 fails first and then A1 anew, so the failures stand as A2, B1, A1, and A2 and A1 no longer
  // share a turn.
  fail(2, 0);
  expect(turnsOf(queue)).toEqual(['A3', 'B2', 'A2', 'B1', 'A1']);
});
