/*
 * Passes `alert` straight on to `openDialog`, whose parameters must therefore fit `Dialogs`.
 */
import { openDialog } from './dialogs/openDialogs';
import type { Dialogs } from './dialogs.types';

export const dialogs: Dialogs = { alert: openDialog };
