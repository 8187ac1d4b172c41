import { useSyncExternalStore } from 'react';
import { Dialog } from './Dialog';
import { openDialogs } from './openDialogs';

/** Draws the app's own dialogs above everything else. The root shows one. */
export function DialogHost() {
  const dialogs = useSyncExternalStore(openDialogs.subscribe, openDialogs.snapshot, openDialogs.snapshot);
  return dialogs.map(({ id, ...dialog }) => <Dialog key={id} {...dialog} />);
}
