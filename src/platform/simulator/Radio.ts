/*
 * Stands between the app's calls and the simulated instruments. Searches and connections go to one
 * runner as steps; their events come back through `onAttemptEvent`, and their end through
 * `onAttemptEnd`, which opens a link on success. There is at most one link and one attempt, and
 * both can exist together, as when the app searches while connected. Each notification of the
 * clock also checks whether the linked instrument is still in reach, and breaks the link if not.
 * What the app hears goes out through `send`.
 */
import { ModelDetector } from '@/color-science/ModelDetector';
import type {
  ColorimeterEvent,
  ColorimeterEventName,
  ColorimeterEvents,
} from '../nativeModules/Colorimeter.types';
import { AttemptRunner, type RunningAttempt } from './AttemptRunner';
import { connect, connectWhenAwake, idleEvent, type Stage, type Surroundings, search } from './attempts';
import { isBluetoothOn } from './bluetooth';
import type { Clock } from './Clock';
import { type Failure, failures, toError } from './failures';
import { type Instrument, toDeviceInfo } from './Instrument';
import type { InstrumentList } from './InstrumentList';
import { Link } from './Link';
import type { Phone } from './Phone.types';

const idleAfterMs = 50;

type Listeners = { [Name in ColorimeterEventName]: Set<(event: ColorimeterEvents[Name]) => void> };

/** Finds instruments, links one of them at a time, and tells what happens to it. */
export class Radio {
  private readonly listeners: Listeners = {
    didDiscoverPeripheral: new Set(),
    didPeripheralConnect: new Set(),
    didPeripheralDisconnect: new Set(),
    connectionDidChangeState: new Set(),
    didError: new Set(),
    didPressButton: new Set(),
  };
  private readonly surroundings: Surroundings;
  private readonly runner: AttemptRunner;
  private currentLink?: Link;
  private heldStage?: Stage;
  private idleTimer?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly instruments: InstrumentList,
    private readonly phone: Phone,
    private readonly clock: Clock,
  ) {
    // The attempts get functions rather than values, because their steps run later and must see
    // the link, the held stage and the instruments of that moment.
    this.surroundings = {
      phone,
      instruments: instruments.all,
      find: instruments.findByPeripheral,
      isReachable: this.isReachable,
      isConnected: (peripheralId) => this.currentLink?.ids.peripheral_id === peripheralId,
      heldStage: () => this.heldStage,
    };
    // Both handlers are arrow functions in fields, which are set before this constructor body
    // runs, so they keep `this` when handed over.
    this.runner = new AttemptRunner(
      clock,
      () => isBluetoothOn(phone),
      this.onAttemptEvent,
      this.onAttemptEnd,
    );
    clock.subscribe(() => {
      if (this.currentLink && !this.isReachable(this.currentLink.ids.peripheral_id)) this.loseLink();
    });
  }

  addListener<Name extends ColorimeterEventName>(
    name: Name,
    listener: (event: ColorimeterEvents[Name]) => void,
  ) {
    this.listeners[name].add(listener);
    return { remove: () => void this.listeners[name].delete(listener) };
  }

  send<Name extends ColorimeterEventName>({ name, payload }: ColorimeterEvent<Name>, token?: string): void {
    // The token tells the app which attempt an event belongs to; without one the payload goes out
    // unchanged.
    const event = token === undefined ? payload : { ...payload, connection_attempt: token };
    // Goes through a copy, so listeners may add or remove others meanwhile; one added now first
    // hears the next event.
    for (const listener of [...this.listeners[name]]) listener(event);
  }

  get link(): Link {
    if (!this.currentLink) throw toError(failures.notConnected);
    return this.currentLink;
  }

  search(deviceTypes: readonly string[] | undefined, token?: string): void {
    this.runner.start({ kind: 'search', token, steps: search(this.surroundings, deviceTypes) });
  }

  connect(peripheralId: string, token?: string): void {
    // Choosing another instrument closes the old link without a disconnect event. Choosing the
    // linked one again keeps its link.
    if (!this.surroundings.isConnected(peripheralId)) this.closeLink();
    const steps = connect(this.surroundings, { peripheralId, isChosen: true });
    this.runner.start({ kind: 'chosen', peripheralId, token, steps });
  }

  /** Connects as soon as the instrument is awake and near. */
  connectWhenAwake(peripheralId: string, token?: string): void {
    // An existing link stays open while this waits; it is replaced only when the connection
    // succeeds.
    const steps = connectWhenAwake(this.surroundings, peripheralId);
    this.runner.start({ kind: 'expected', peripheralId, token, steps });
  }

  stopSearch(): void {
    if (this.runner.kind === 'search') this.halt();
  }

  /** Ends searches, waits and pending connections, but leaves the link alone. */
  halt(): void {
    if (!this.runner.kind) return;
    // A stopped attempt never reaches `onAttemptEnd`, so the idle event has to be sent from here.
    this.runner.stop();
    clearTimeout(this.idleTimer);
    this.idleTimer = setTimeout(() => {
      // Checked when the timer fires, since a new attempt or link may have begun meanwhile; then
      // the app must not hear that the radio is idle.
      if (!this.runner.kind && !this.currentLink) this.send(idleEvent);
    }, idleAfterMs / this.clock.speed);
  }

  disconnect(): void {
    // Throws if nothing is connected. The ids are taken before closing, and the event follows in a
    // later task, after the calling code has finished.
    const { ids } = this.link;
    this.closeLink();
    setTimeout(() => this.send({ name: 'didPeripheralDisconnect', payload: ids }), 0);
  }

  /** The instrument's button wakes it up, or tells the app that it was pressed. */
  press(serial: string): void {
    const instrument = this.instruments.get(serial);
    // The press that wakes an instrument sends no button event; only a press on one that is awake
    // and linked does.
    if (!instrument.awake) this.instruments.update({ ...instrument, awake: true });
    else if (this.currentLink?.ids.serial === serial) {
      this.currentLink.stayAwake();
      this.send({ name: 'didPressButton', payload: { serial } });
    }
  }

  /** The link breaks, or the one that is being made, though the instrument is still awake and near. */
  drop(serial = this.connectedSerial() ?? this.connectingSerial()): void {
    // Without a serial the link comes first, then the pending connection. A serial that is neither
    // of them changes nothing.
    if (!serial) return;
    if (serial === this.connectedSerial()) this.loseLink();
    else if (serial === this.connectingSerial()) this.runner.fail(failures.connectionTimeout);
  }

  /** Connections stop at this stage until `release`. */
  hold(stage: Stage): void {
    this.heldStage = stage;
  }

  release(): void {
    this.heldStage = undefined;
    // Comes after the stage is cleared, so that waiting attempts find it free when they look
    // again.
    this.clock.notify();
  }

  setKeepAlive(on: boolean): void {
    this.currentLink?.setKeepAlive(on);
  }

  setSpeed(speed: number): void {
    this.clock.speed = speed;
    // The sleep timer was set for the old speed and has to be planned anew, from the same last
    // use.
    this.currentLink?.planSleep();
  }

  /** As after a restart of the phone. */
  reset(): void {
    // Halting first ends a pending attempt without an error event. A link, in contrast, is
    // reported as disconnected.
    this.halt();
    if (this.currentLink) this.loseLink();
    this.release();
    this.setSpeed(1);
  }

  connectedSerial(): string | undefined {
    return this.currentLink?.ids.serial;
  }

  /** An instrument out of reach is only waited for. */
  private connectingSerial(): string | undefined {
    const { peripheralId } = this.runner;
    // A search has no peripheral id, so it never counts as connecting.
    if (!peripheralId || !this.isReachable(peripheralId)) return undefined;
    return this.instruments.findByPeripheral(peripheralId)?.serial;
  }

  private isReachable = (peripheralId: string): boolean => {
    const instrument = this.instruments.findByPeripheral(peripheralId);
    // An unknown id counts as out of reach, so removing a linked instrument from the list also
    // breaks its link at the next notification.
    return !!instrument?.near && instrument.awake && isBluetoothOn(this.phone);
  };

  private closeLink(): void {
    const link = this.currentLink;
    // Cleared before `close`, which notifies the clock: the constructor's subscription would
    // otherwise find the unreachable link again and close it without end. No event is sent here;
    // that is left to the callers.
    this.currentLink = undefined;
    link?.close();
  }

  private loseLink(): void {
    const { ids } = this.link;
    this.closeLink();
    this.send({ name: 'didPeripheralDisconnect', payload: ids });
  }

  private onAttemptEvent = (event: ColorimeterEvent, { token }: RunningAttempt): void => {
    const isState = event.name === 'connectionDidChangeState';
    // The app would take the state of another attempt for that of its connected instrument.
    if (!isState || !this.currentLink) this.send(event, token);
  };

  private onAttemptEnd = ({ kind, peripheralId, token }: RunningAttempt, failure?: Failure): void => {
    const instrument = peripheralId ? this.instruments.findByPeripheral(peripheralId) : undefined;
    // A finished search has no instrument and goes on below. So does a connection whose instrument
    // was removed meanwhile: it ends as a disconnect, without an error.
    if (instrument && !failure) {
      this.open(instrument, token);
      return;
    }

    const ids = { serial: instrument?.serial, peripheral_id: peripheralId };
    // A chosen connection that fails sends the error first and then the disconnect, both with its
    // token. An expected one sends just the disconnect, and a search follows its error with the
    // idle event unless a link is open.
    if (failure && kind !== 'expected')
      this.send({ name: 'didError', payload: { ...failure, ...ids } }, token);
    if (kind !== 'search') this.send({ name: 'didPeripheralDisconnect', payload: ids }, token);
    else if (!this.currentLink) this.send(idleEvent);
  };

  private open(found: Instrument, token?: string): void {
    const { serial, peripheral_id } = found;
    // Connecting again to the linked instrument keeps the link with its queued scans and its
    // calibration, and only repeats the connect event.
    if (!this.surroundings.isConnected(peripheral_id)) {
      this.closeLink();
      this.instruments.update({
        ...found,
        connectedAt: Date.now(),
        hasAlignmentData: true,
        calibrated: found.calibrated && !ModelDetector.requiresCalibrationAtConnection(found.model),
      });
      this.currentLink = new Link({ serial, peripheral_id }, this.instruments, this.clock, this.phone.os);
    }
    const instrument = this.instruments.get(serial);
    // Sent last, so that a listener can use the new link at once.
    this.send({ name: 'didPeripheralConnect', payload: toDeviceInfo(instrument) }, token);
  }
}
