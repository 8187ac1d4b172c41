import { createTurns } from '@/lib/turns';
import { keyValue } from '@/platform/keyValue';

const PENDING_MODERN_KEY = 'cmyk-pending-modern-default';

/** Whether a newer profile shall take the place of the built-in one that the app has chosen by itself. */
export const isModernDefaultPending = async (): Promise<boolean> =>
  Boolean(await keyValue.get(PENDING_MODERN_KEY));

export const setPendingModernDefault = (): Promise<void> => keyValue.set(PENDING_MODERN_KEY, '1');

export const clearPendingModernDefault = (): Promise<void> => keyValue.remove(PENDING_MODERN_KEY);

/** The user and the app choose a profile one after the other, so that neither acts on what the other is changing. */
export const chooseInTurn = createTurns();
