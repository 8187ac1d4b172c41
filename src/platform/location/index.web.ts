/*
 * Prefers the position set in the bench's phone state and asks the browser only without one.
 */
import { phoneState } from '../bench/phoneState';
import type { Location, Position } from './types';

const askBrowser = () =>
  new Promise<Position>((resolve, reject) => {
    // The browser's geolocation error is no `Error` instance, so its message is wrapped in one.
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      (error) => reject(new Error(error.message)),
    );
  });

export const location: Location = {
  providers: async () => ({ gps: phoneState.get().location, network: phoneState.get().location }),
  position: async () => phoneState.get().position ?? askBrowser(),
};
