/*
 * Shows the phone's simulated switches and sends each choice to the bench as a change of a single
 * field, which leaves the others as they were. The marked options come from the state that was
 * read last.
 */
import { host } from '../../host';
import type { PhoneState } from '../phoneState';
import { Choice } from './Choice';
import type { Act } from './useBench';

interface Props {
  phone: PhoneState;
  act: Act;
}

/** The phone's switches and its back key. */
export function PhonePanel({ phone, act }: Props) {
  // A Bluetooth state without an option here, such as "missing" or a number, leaves that row
  // unmarked. "On" for the network stands for "auto", which hands the question back to the real
  // network. The back key appears for Android only.
  return (
    <section>
      <h2>Phone</h2>
      <Choice
        legend="Bluetooth"
        options={{ on: 'On', off: 'Off', refused: 'Refused' }}
        value={phone.bluetooth}
        onChoose={(bluetooth) => act((bench) => bench.phone({ bluetooth }))}
      />
      <Choice
        legend="Network"
        options={{ auto: 'On', none: 'Off' }}
        value={phone.network}
        onChoose={(network) => act((bench) => bench.phone({ network }))}
      />
      <Choice
        legend="App"
        options={{ auto: 'In front', background: 'In background' }}
        value={phone.appState}
        onChoose={(appState) => act((bench) => bench.phone({ appState }))}
      />
      {host.os === 'android' && (
        <div className="bench-buttons">
          <button type="button" onClick={() => act((bench) => bench.back())}>
            Back key
          </button>
        </div>
      )}
    </section>
  );
}
