import type { Failure } from '../simulator/failures';
import { savedState } from '../simulator/savedState';
import { isBenchBuild } from './isBenchBuild';

interface Fault extends Failure {
  times: number | 'always';
}

const readSaved = (): Record<string, Fault> =>
  isBenchBuild ? JSON.parse(savedState.read('faults') ?? '{}') : {};

let faults = readSaved();

function replace(next: Record<string, Fault>) {
  faults = next;
  savedState.write('faults', JSON.stringify(faults));
}

function without(name: string) {
  const { [name]: _, ...others } = faults;
  return others;
}

/** The next native call of that name fails; a code of null takes it back. */
export function orderFault(
  name: string,
  code: string | null,
  { times = 1, data }: { times?: number | 'always'; data?: object } = {},
): void {
  if (code === null) replace(without(name));
  else replace({ ...faults, [name]: { code, message: `Ordered on the bench: ${code}`, data, times } });
}

/** The ordered failure of a call that happens now. */
export function takeFault(name: string): Failure | undefined {
  const fault = faults[name];
  if (!fault) return undefined;
  const { times, ...failure } = fault;
  if (times !== 'always')
    replace(times > 1 ? { ...faults, [name]: { ...fault, times: times - 1 } } : without(name));
  return failure;
}

/** "search" alone means that of instruments, and the colour library has one too: its module stands before it. */
export const takeCallFault = (module: string, name: string): Failure | undefined =>
  takeFault(`${module}.${name}`) ?? (name === 'search' ? undefined : takeFault(name));

/** The codes that are ordered, by the names of their calls. */
export const orderedFaults = (): Record<string, string> =>
  Object.fromEntries(Object.entries(faults).map(([name, { code }]) => [name, code]));

export const clearFaults = () => replace({});
