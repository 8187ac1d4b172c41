import type { ColorimeterEvent, DiscoverParams } from '../nativeModules/Colorimeter.types';
import { type Failure, failures } from './failures';
import { type Instrument, toPeripheral } from './Instrument';
import type { Phone } from './Phone.types';

/** Native states of a connection. */
const idle = 1;
const searching = 2;
const connecting = 3;
const awaitingConfirmation = 4;
const fetchingAlignmentData = 5;

/** What comes next in an attempt: an event, or a wait for some time, a condition, or whichever comes first. */
type Step = ColorimeterEvent | { ms?: number; until?: () => boolean };

/** Ends with the failure of the attempt, or with nothing once the instrument is connected. */
export type Attempt = Generator<Step, Failure | undefined>;

export interface Stage {
  state: number;
  progress: number;
}

/** What an attempt sees around it; all of it can change while it runs. */
export interface Surroundings {
  phone: Pick<Phone, 'os' | 'isOnline' | 'takeFault'>;
  instruments(): readonly Instrument[];
  find(peripheralId: string): Instrument | undefined;
  isReachable(peripheralId: string): boolean;
  isConnected(peripheralId: string): boolean;
  /** Where the bench stops connections. */
  heldStage(): Stage | undefined;
}

const stateEvent = (state: number, progress = 0): ColorimeterEvent => ({
  name: 'connectionDidChangeState',
  payload: { current_state: state, calibrationFetchProgress: progress },
});

export const idleEvent = stateEvent(idle);

const isNear = ({ near, awake }: Instrument) => near && awake;

export function* search(around: Surroundings, deviceTypes: DiscoverParams['devices'] = []): Attempt {
  const isWanted = (deviceType: string) => deviceTypes.length === 0 || deviceTypes.includes(deviceType);
  yield stateEvent(searching);
  yield { ms: 500 };
  const fault = around.phone.takeFault('search');
  if (fault) return fault;
  while (true) {
    const devices = around.instruments().filter(isNear).map(toPeripheral);
    yield {
      name: 'didDiscoverPeripheral',
      payload: { devices: devices.filter(({ deviceModel }) => isWanted(deviceModel)) },
    };
    yield { ms: 1000 };
  }
}

/** Goes through one state, and stays in it for as long as the bench holds it and it can go on. */
function* pass(around: Surroundings, stage: Stage, ms: number, canGoOn = () => true): Generator<Step, void> {
  const isHeld = () => {
    const held = around.heldStage();
    return held?.state === stage.state && held.progress === stage.progress;
  };
  yield stateEvent(stage.state, stage.progress);
  yield isHeld() ? { until: () => !isHeld() || !canGoOn() } : { ms };
}

export interface ConnectionWish {
  peripheralId: string;
  /** The user chose it from a list; else it woke up by itself and was expected. */
  isChosen: boolean;
}

export function* connect(around: Surroundings, { peripheralId, isChosen }: ConnectionWish): Attempt {
  if (around.isConnected(peripheralId)) return undefined;
  const held = around.heldStage();
  const isKnown = around.find(peripheralId)?.hasAlignmentData;
  const isReachable = () => around.isReachable(peripheralId);

  if (held?.state === searching) yield* pass(around, held, 0);
  yield* pass(around, { state: connecting, progress: 0 }, 750);
  yield { until: isReachable, ms: 29_250 };
  if (!isReachable()) return failures.connectionTimeout;
  if ((isChosen && !isKnown) || held?.state === awaitingConfirmation) {
    yield* pass(around, { state: awaitingConfirmation, progress: 0 }, 750, isReachable);
  } else yield { ms: 750 };
  if (!isReachable()) return failures.connectionTimeout;
  const fault = around.phone.takeFault('connect');
  if (fault) return fault;

  const progressSteps = Array.from({ length: 11 }, (_, index) => 10 * index);
  if (held?.state === fetchingAlignmentData) progressSteps.push(held.progress);
  const stepMs = isKnown ? 20 : 200;
  for (const progress of new Set(progressSteps.sort((one, other) => one - other))) {
    yield* pass(around, { state: fetchingAlignmentData, progress }, progress < 100 ? stepMs : 0, isReachable);
    if (!isReachable()) return failures.connectionTimeout;
    if (!isKnown && !around.phone.isOnline()) return failures.noNetwork[around.phone.os];
  }
  return undefined;
}

/** Waits without limit until the instrument can be reached. */
export function* connectWhenAwake(around: Surroundings, peripheralId: string): Attempt {
  yield { until: () => around.isReachable(peripheralId) };
  return yield* connect(around, { peripheralId, isChosen: false });
}
