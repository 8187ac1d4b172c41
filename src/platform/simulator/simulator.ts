/*
 * Wires a clock, the saved instruments, a view of the phone and a radio into one object. The
 * instrument list and the phone state are both given `clock.notify`, and the radio gets the other
 * three. The phone holds functions and a getter instead of values, so its users see the present
 * state.
 */
import { once } from '@/lib/once';
import { takeFault } from '../bench/faults';
import { phoneState } from '../bench/phoneState';
import { host } from '../host';
import { network } from '../network';
import { Clock } from './Clock';
import { InstrumentList } from './InstrumentList';
import type { Phone } from './Phone.types';
import { Radio } from './Radio';
import { savedState } from './savedState';

const savedAs = 'instruments';

function followNetwork(): () => boolean {
  // Counts as online until the network says otherwise; a failed first query leaves it so.
  let isOnline = true;
  const learn = ({ isConnected }: { isConnected: boolean }) => {
    isOnline = isConnected;
  };
  network.state().then(learn, () => {});
  network.onChange(learn);
  return () => isOnline;
}

/** The simulated instruments and their connection to this phone. A phone with a real module makes none. */
export const simulator = once(() => {
  const clock = new Clock();
  const storage = {
    read: () => savedState.read(savedAs),
    write: (text: string) => savedState.write(savedAs, text),
  };
  const instruments = new InstrumentList(storage, clock.notify);
  const phone: Phone = {
    // Read at each use, not copied when the simulator is made.
    get os() {
      return host.os;
    },
    bluetooth: () => phoneState.get().bluetooth,
    switchBluetoothOn: () => phoneState.set({ bluetooth: 'on' }),
    isLocationOn: () => phoneState.get().location,
    isOnline: followNetwork(),
    takeFault,
  };
  phoneState.subscribe(clock.notify);
  return { clock, instruments, phone, radio: new Radio(instruments, phone, clock) };
});
