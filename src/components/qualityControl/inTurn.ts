import { createTurns } from '@/lib/turns';

/**
 * Changes on these pages read a record, change it and store it, one after the other. Pages read in turn, too, so that
 * whoever goes back at once sees what was just changed.
 */
export const inTurn = createTurns();
