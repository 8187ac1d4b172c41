// @ts-expect-error Only browsers have it.
import { InteractionManager } from 'react-native';

/**
 * Lists draw their further rows when the browser is idle, which a busy one never is. With a limit to the time that they
 * may take at once they wait for it no more.
 */
export function keepListsDrawing(): void {
  InteractionManager.setDeadline(16);
}
