/*
 * Answers from the bench's phone state; a position that isn't set there rejects the call.
 */
import { phoneState } from '../bench/phoneState';
import type { Location } from './types';

export const location: Location = {
  providers: async () => ({ gps: phoneState.get().location, network: phoneState.get().location }),
  async position() {
    const { position } = phoneState.get();
    if (!position) throw new Error('The position is not known');
    return position;
  },
};
