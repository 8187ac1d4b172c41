import type { Act } from './useBench';

interface Fault {
  label: string;
  name: string;
  code: string;
  data?: object;
}

const faults: Fault[] = [
  { label: 'Search: nothing found', name: 'search', code: '9007' },
  { label: 'Search: scanner error', name: 'search', code: '8999', data: { android_error_code: 2 } },
  { label: 'Connection: no answer', name: 'connect', code: '9015' },
  { label: 'Connection: no alignment data', name: 'connect', code: '9011' },
  { label: 'Connection: library not started', name: 'connect', code: '10' },
  { label: 'Scan: instrument failure', name: 'requestColorScan', code: '9016' },
  { label: 'Calibration: refused', name: 'setCalibration', code: '9009' },
];

/** Orders a failure for the next time. */
export function FaultPanel({ act }: { act: Act }) {
  return (
    <section>
      <h2>Next error</h2>
      <p>The next search, connection, scan or calibration fails once.</p>
      <div className="bench-buttons">
        {faults.map(({ label, name, code, data }) => (
          <button key={label} type="button" onClick={() => act((bench) => bench.fail(name, code, { data }))}>
            {label}
          </button>
        ))}
      </div>
    </section>
  );
}
