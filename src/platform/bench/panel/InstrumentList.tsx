/*
 * Lists the instruments as buttons with model, serial and status, and reports the serial of the
 * one clicked. Which one counts as chosen is decided by the parent and comes back in as `inHand`.
 */
import { ModelDetector } from '@/color-science/ModelDetector';
import type { BenchInstrument } from '../Bench.types';
import { lights, statusOf } from './status';

interface Props {
  instruments: readonly BenchInstrument[];
  /**
   * Must be an object out of `instruments` itself, since the pressed state compares by identity;
   * an equal copy would mark no row.
   */
  inHand?: BenchInstrument;
  onChoose(serial: string): void;
}

/** All instruments; the chosen one is in the hand. */
export function InstrumentList({ instruments, inHand, onChoose }: Props) {
  return (
    <section>
      <h2>Instruments</h2>
      <ul className="bench-list">
        {instruments.map((instrument) => {
          // One status gives both the word and the color of the dot, so the two can't disagree.
          const status = statusOf(instrument);
          return (
            <li key={instrument.serial}>
              <button
                type="button"
                aria-pressed={instrument === inHand}
                onClick={() => onChoose(instrument.serial)}
              >
                {ModelDetector.modelName(instrument.model)}
                <span>{instrument.serial}</span>
                <span>
                  <i style={{ background: lights[status] }} />
                  {status}
                </span>
              </button>
            </li>
          );
        })}
      </ul>
    </section>
  );
}
