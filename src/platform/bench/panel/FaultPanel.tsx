import { Choice } from './Choice';
import type { Act } from './useBench';

/** Error codes by the names of the calls that fail with them. */
const faults = {
  search: { legend: 'Search', options: { 9007: 'Nothing found', 8999: 'Scanner error' } },
  connect: { legend: 'Connection', options: { 9015: 'No answer', 9011: 'No data' } },
  requestColorScan: { legend: 'Scan', options: { 9016: 'Instrument failure' } },
  setCalibration: { legend: 'Calibration', options: { 9009: 'Refused' } },
};

interface Props {
  ordered: Record<string, string>;
  act: Act;
}

/** Failures that the app meets once. A second click takes them back. */
export function FaultPanel({ ordered, act }: Props) {
  return (
    <section className="bench-faults">
      <h2>Next error</h2>
      {Object.entries(faults).map(([name, { legend, options }]) => (
        <Choice
          key={name}
          legend={legend}
          options={options}
          value={ordered[name]}
          onChoose={(code) => act((bench) => bench.fail(name, code === ordered[name] ? null : code))}
        />
      ))}
    </section>
  );
}
