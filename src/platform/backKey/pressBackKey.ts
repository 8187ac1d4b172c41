import { phoneState } from '../bench/phoneState';
import { backHandlers } from './backHandlers';

let goBack: () => boolean = () => false;

/** Start-up hands in the step back to the screen before; it answers false on the first screen. */
export const provideScreenBefore = (step: () => boolean): void => {
  goBack = step;
};

/** The simulated phone's back key. When nobody takes it on the first screen, the app goes to the background. */
export function pressBackKey(): void {
  if (!backHandlers.press() && !goBack()) phoneState.set({ appState: 'background' });
}
