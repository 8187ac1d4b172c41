/*
 * Plays changes of the phone state through `onChange` and checks what arrives.
 */
import { phoneState } from '../bench/phoneState';
import { network } from './index';

it('tells of changes of the network only, not of everything else on the phone', () => {
  const types: string[] = [];
  const stop = network.onChange(({ type }) => types.push(type));
  phoneState.set({ appState: 'background' });
  phoneState.set({ network: 'none' });
  phoneState.set({ network: 'auto' });
  stop();
  phoneState.set({ network: 'none' });
  // The move to the background tells nothing, 'auto' arrives as 'wifi', and the 'none' after
  // `stop` is missing.
  expect(types).toEqual(['none', 'wifi']);
});
