import type { AppStateName } from '../appState/types';
import type { Position } from '../location/types';
import type { DevicePolicyInfo } from '../nativeModules/types';
import type { NetworkType } from '../network/types';
import { savedState } from '../simulator/savedState';
import { isBenchBuild } from './isBenchBuild';

/** What the bench says of the phone; "auto" leaves it to the real one. */
export interface PhoneState {
  /** "off" is switched on when the app asks for it. On iOS also a native state number. */
  bluetooth: 'on' | 'off' | 'refused' | 'missing' | number;
  /** Whether the location providers are on. */
  location: boolean;
  position: Position | null;
  /** Granted, unless false stands here under the permission's name: then it is refused for good. */
  permissions: Record<string, boolean>;
  policy: Partial<DevicePolicyInfo>;
  network: NetworkType | 'auto';
  appState: AppStateName | 'auto';
  push: { granted: boolean; answer: boolean };
  storageFull: boolean;
}

const atFirst: PhoneState = {
  bluetooth: 'on',
  location: true,
  position: null,
  permissions: {},
  policy: {},
  network: 'auto',
  appState: 'auto',
  push: { granted: false, answer: true },
  storageFull: false,
};

const readSaved = (): Partial<PhoneState> =>
  isBenchBuild ? JSON.parse(savedState.read('phone') ?? '{}') : {};

// A page that loads is in front, wherever the one before it was.
let state: PhoneState = { ...atFirst, ...readSaved(), appState: 'auto' };
const listeners = new Set<() => void>();

function replace(next: PhoneState) {
  state = next;
  savedState.write('phone', JSON.stringify(state));
  for (const listener of [...listeners]) listener();
}

export const phoneState = {
  get: (): PhoneState => state,
  set: (changes: Partial<PhoneState>): void => replace({ ...state, ...changes }),
  reset: (): void => replace(atFirst),
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
