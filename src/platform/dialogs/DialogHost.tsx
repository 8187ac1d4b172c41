import { useSyncExternalStore } from 'react';
import { Dialog } from './Dialog';
import { openDialogs } from './openDialogs';

/** Draws the app's own dialogs above everything else. The root shows one. */
export function DialogHost() {
  const dialogs = useSyncExternalStore(openDialogs.subscribe, openDialogs.snapshot, openDialogs.snapshot);
  // While a dialog still fades in, the back key reaches the one below it.
  const dismissNewest = dialogs.at(-1)?.dismiss;
  return dialogs.map(({ id, ...dialog }) => <Dialog key={id} {...dialog} onBackKey={dismissNewest} />);
}
