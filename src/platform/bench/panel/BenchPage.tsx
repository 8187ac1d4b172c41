/*
 * Lays out the app in a frame and the controls for its simulated surroundings beside it.
 * `useBench` reads the bench inside the frame and hands back its state and `act`, through which
 * the panels change things; what they show comes from the next reading. The controls stay away
 * until a first reading has succeeded.
 */
import { useEffect, useRef, useState } from 'react';
import { phoneAddress } from './addresses';
import { FaultPanel } from './FaultPanel';
import { InstrumentList } from './InstrumentList';
import { InstrumentPanel } from './InstrumentPanel';
import { PhonePanel } from './PhonePanel';
import './bench.css';
import { useBench } from './useBench';

/** The phone with the app, and beside it the instrument in the hand. */
export function BenchPage() {
  const phone = useRef<HTMLIFrameElement>(null);
  const { state, act } = useBench(phone);
  // Kept as a serial because each reading brings new instrument objects. If the chosen one is
  // removed, the search below falls back to the one that the bench itself has in hand.
  const [chosenSerial, choose] = useState<string>();
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    // At the console of this page too, `bench` is that of the phone.
    Object.defineProperty(window, 'bench', {
      configurable: true,
      // Read at each access, so it follows the frame through a reload and gives undefined while
      // the app isn't there yet. Being configurable, the property can be defined again when the
      // page mounts anew.
      get: () => phone.current?.contentWindow?.bench,
    });
  }, []);
  const instruments = state?.instruments ?? [];
  const inHand =
    instruments.find(({ serial }) => serial === chosenSerial) ??
    instruments.find((instrument) => instrument.inHand);

  return (
    <div className={`bench ${isOpen ? 'bench-open' : ''}`}>
      <div className="bench-phone">
        <iframe ref={phone} src={phoneAddress()} title="Phone" allow="clipboard-write; geolocation" />
      </div>
      <button type="button" className="bench-handle" onClick={() => setIsOpen(!isOpen)}>
        {isOpen ? 'Phone' : 'Instrument'}
      </button>
      <main className="bench-panel">
        <header>
          <h1>Workbench</h1>
          <p>The app runs in the phone. This side is the instrument in your hand.</p>
        </header>
        {state && (
          <>
            <div className="bench-column">
              {inHand && <InstrumentPanel instrument={inHand} act={act} />}
              <FaultPanel ordered={state.faults} act={act} />
            </div>
            <div className="bench-column">
              <InstrumentList instruments={instruments} inHand={inHand} onChoose={choose} />
              <PhonePanel phone={state.phone} act={act} />
            </div>
          </>
        )}
      </main>
    </div>
  );
}
