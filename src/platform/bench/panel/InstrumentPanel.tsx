import { ModelDetector } from '@/color-science/ModelDetector';
import type { BenchInstrument } from '../Bench.types';
import { Choice } from './Choice';
import { InstrumentDrawing } from './InstrumentDrawing';
import { SurfacePicker, toHex } from './SurfacePicker';
import type { Act } from './useBench';

interface Props {
  instrument: BenchInstrument;
  act: Act;
}

function describe({ connected, near, awake, keepAlive, scan_count: scans }: BenchInstrument): string {
  if (!near) return 'Out of reach';
  if (!awake) return 'Asleep. Press its button to wake it up.';
  if (!connected) return 'Awake. The app can find it.';
  return `Connected${keepAlive ? ' and kept awake' : ''}, ${scans} scans`;
}

/** The instrument in the hand: what it lies on, its button, shutter and battery. */
export function InstrumentPanel({ instrument, act }: Props) {
  const { serial, model, surfaces, shutter, battery, near, awake, connected } = instrument;
  const [surface] = surfaces;
  const hasCap = ModelDetector.isColorZephor1(model);
  const light = connected ? 'connected' : 'awake';
  return (
    <section className="bench-instrument">
      <h2>{ModelDetector.modelName(model)}</h2>
      <p>{describe(instrument)}</p>
      <InstrumentDrawing
        color={toHex(surface)}
        light={awake ? light : 'off'}
        onPress={() => act((bench) => bench.press(serial))}
      />
      <SurfacePicker surface={surface} onChoose={(chosen) => act((bench) => bench.surface(chosen, serial))} />
      {(hasCap || ModelDetector.hasShutter(model)) && (
        <Choice
          legend={hasCap ? 'Cap' : 'Shutter'}
          options={{
            auto: 'As the app asks',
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
