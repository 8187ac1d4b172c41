/*
 * Connects listeners to the shared list behind the simulated key.
 */
import { backHandlers } from './backHandlers';
import type { BackKey } from './types';

export const backKey: BackKey = { listen: backHandlers.listen };
