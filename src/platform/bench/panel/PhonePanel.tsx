import { host } from '../../host';
import type { PhoneState } from '../phoneState';
import { Choice } from './Choice';
import type { Act } from './useBench';

interface Props {
  phone: PhoneState;
  act: Act;
}

const bluetoothOptions = { on: 'On', off: 'Off', refused: 'Refused' };
const networkOptions = { auto: 'On', none: 'Off' };

/** The switches of the phone, and its back key. */
export function PhonePanel({ phone, act }: Props) {
  return (
    <section>
      <h2>Phone</h2>
      <Choice
        legend="Bluetooth"
        options={bluetoothOptions}
        value={phone.bluetooth}
        onChoose={(bluetooth) => act((bench) => bench.phone({ bluetooth }))}
      />
      <Choice
        legend="Network"
        options={networkOptions}
        value={phone.network}
        onChoose={(network) => act((bench) => bench.phone({ network }))}
      />
      <Choice
        legend="App"
        options={{ auto: 'In front', background: 'In the background' }}
        value={phone.appState}
        onChoose={(appState) => act((bench) => bench.phone({ appState }))}
      />
      {host.os === 'android' && (
        <button type="button" className="bench-back" onClick={() => act((bench) => bench.back())}>
          Back key
        </button>
      )}
    </section>
  );
}
