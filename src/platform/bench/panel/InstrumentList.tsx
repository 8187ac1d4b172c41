import { ModelDetector } from '@/color-science/ModelDetector';
import type { BenchInstrument } from '../Bench.types';

interface Props {
  instruments: readonly BenchInstrument[];
  inHand: BenchInstrument;
  onChoose(serial: string): void;
}

function statusOf({ connected, near, awake }: BenchInstrument): string {
  if (connected) return 'connected';
  if (!near) return 'away';
  return awake ? 'awake' : 'asleep';
}

/** All instruments; the chosen one is in the hand. */
export function InstrumentList({ instruments, inHand, onChoose }: Props) {
  return (
    <section>
      <h2>Instruments</h2>
      <ul className="bench-list">
        {instruments.map((instrument) => (
          <li key={instrument.serial}>
            <button
              type="button"
              aria-pressed={instrument === inHand}
              onClick={() => onChoose(instrument.serial)}
            >
              <b>{ModelDetector.modelName(instrument.model)}</b>
              <span>{instrument.serial}</span>
              <i className={`bench-${statusOf(instrument)}`}>{statusOf(instrument)}</i>
            </button>
          </li>
        ))}
      </ul>
    </section>
  );
}
