import { recordCall } from './bench/callLog';

/** A closed app is an empty page. */
export function quit(): void {
  recordCall('app', 'quit');
  window.location.replace('about:blank');
}
