/*
 * Registers listeners in the list that `backHandlers.press` goes through.
 */
import { backHandlers } from './backKey/backHandlers';
import type { BackKey } from './backKey.types';

export const backKey: BackKey = { listen: backHandlers.listen };
