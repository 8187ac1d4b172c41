/*
 * Every alert here becomes a dialog that the app draws itself.
 */
import { openDialog } from './openDialogs';
import type { Dialogs } from './types';

export const dialogs: Dialogs = { alert: openDialog };
