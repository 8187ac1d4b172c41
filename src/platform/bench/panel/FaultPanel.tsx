import type { Act } from './useBench';

const faults = [
  { label: 'Search: nothing found', name: 'search', code: '9007' },
  { label: 'Search: scanner error', name: 'search', code: '8999', data: { android_error_code: 2 } },
  { label: 'Connection: no answer', name: 'connect', code: '9015' },
  { label: 'Connection: no alignment data', name: 'connect', code: '9011' },
  { label: 'Scan: instrument failure', name: 'requestColorScan', code: '9016' },
  { label: 'Calibration: refused', name: 'setCalibration', code: '9009' },
];

interface Props {
  /** Codes by the names of their calls. */
  ordered: Record<string, string>;
  act: Act;
}

/** Failures that the app meets once. */
export function FaultPanel({ ordered, act }: Props) {
  return (
    <section>
      <h2>Next error</h2>
      <div className="bench-buttons">
        {faults.map(({ label, name, code, data }) => {
          const isOrdered = ordered[name] === code;
          return (
            <button
              key={label}
              type="button"
              aria-pressed={isOrdered}
              onClick={() => act((bench) => bench.fail(name, isOrdered ? null : code, { data }))}
            >
              {label}
            </button>
          );
        })}
      </div>
    </section>
  );
}
