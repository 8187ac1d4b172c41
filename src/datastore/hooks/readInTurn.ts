import { createTurns } from '@/lib/turns';

const inTurn = createTurns();

/**
 * Long lists have a view of stored records in each row. Whatever is scrolled past before its turn needs no answer any
 * more, so that the rows in sight don't wait for it.
 */
export const readInTurn = <Answer>(isNeeded: () => boolean, read: () => Promise<Answer>): Promise<Answer> =>
  inTurn(() => (isNeeded() ? read() : Promise.reject(new Error('Nobody waits for it any more'))));
