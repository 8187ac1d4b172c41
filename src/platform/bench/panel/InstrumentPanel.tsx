/*
 * Shows one instrument and turns each control into a bench call for it. Nothing is kept here: a
 * click goes through `act`, the bench changes the simulated instrument, and the new values come
 * back as a fresh `instrument`. Every call names the serial, because the instrument shown may have
 * been picked from the list and need not be the one the bench would take by default.
 */
import { ModelDetector } from '@/color-science/ModelDetector';
import type { BenchInstrument } from '../Bench.types';
import { Choice } from './Choice';
import { InstrumentDrawing } from './InstrumentDrawing';
import { SurfacePicker, surfaceHex } from './SurfacePicker';
import { lights, type Status, statusOf } from './status';
import type { Act } from './useBench';

interface Props {
  instrument: BenchInstrument;
  act: Act;
}

/**
 * Keyed by `Status`, so a new status without a hint here fails the type check.
 */
const hints: Record<Status, string> = {
  connected: 'Connected. A press of its button scans where the app expects one.',
  awake: 'Awake. The app can find it.',
  asleep: 'Asleep. Press its button to wake it up.',
  away: 'Out of reach.',
};

/** The instrument in the hand: what it lies on, its button, shutter and battery. */
export function InstrumentPanel({ instrument, act }: Props) {
  const { serial, model, surfaces, shutter, battery, near, awake, connected } = instrument;
  // Only the first surface is shown, though an instrument may have a list of them. Choosing one
  // replaces the whole list.
  const [surface] = surfaces;
  const status = statusOf(instrument);
  // Changes the wording only. The stored values stay the same for both kinds: "open" reads "Off"
  // for a cap and "Open" for a shutter.
  const hasCap = ModelDetector.isColorZephor1(model);
  // The buttons follow the instrument's state: sleep can be chosen only while it is awake, and the
  // link broken only while there is one. Carrying away flips `near`, so the same button brings it
  // back.
  return (
    <section>
      <div>
        <h2>{ModelDetector.modelName(model)}</h2>
        <p>{hints[status]}</p>
      </div>
      <InstrumentDrawing
        color={surfaceHex(surface)}
        light={lights[status]}
        onPress={() => act((bench) => bench.press(serial))}
      />
      <SurfacePicker surface={surface} onChoose={(chosen) => act((bench) => bench.surface(chosen, serial))} />
      {ModelDetector.hasShutterOrCap(model) && (
        <Choice
          legend={hasCap ? 'Cap' : 'Shutter'}
          options={{
            auto: 'Automatic',
            open: hasCap ? 'Off' : 'Open',
            closed: hasCap ? 'On' : 'Closed',
          }}
          value={shutter}
          onChoose={(chosen) => act((bench) => bench.set({ shutter: chosen }, serial))}
        />
      )}
      <label className="bench-battery">
        <span>Battery</span>
        <input
          type="range"
          min="0"
          max="100"
          value={battery.percent}
          onChange={({ target }) =>
            act((bench) => bench.set({ battery: { percent: target.valueAsNumber } }, serial))
          }
        />
        <output>{battery.percent} %</output>
      </label>
      <div className="bench-buttons">
        <button type="button" onClick={() => act((bench) => bench.set({ near: !near }, serial))}>
          {near ? 'Carry it away' : 'Bring it back'}
        </button>
        <button
          type="button"
          disabled={!awake}
          onClick={() => act((bench) => bench.set({ awake: false }, serial))}
        >
          Let it sleep
        </button>
        <button type="button" disabled={!connected} onClick={() => act((bench) => bench.drop(serial))}>
          Break the link
        </button>
      </div>
    </section>
  );
}
