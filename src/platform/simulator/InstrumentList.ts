import { hasWorkbench } from '../bench/hasWorkbench';
import { changeInstrument, type Instrument, type InstrumentChanges, newInstrument } from './Instrument';
import type { SurfaceInput } from './surface';
import { tableTop } from './surfaceSamples';

/** One of each kind lies near the phone at first, and on this surface where nobody can choose another. */
const ownSurfaces: Record<string, SurfaceInput> = {
  '4.0': 'yellow',
  '4.1': '#a8442f',
  '16.0': 'grey-blue',
  '16.2': 'blue-green',
  '17.0': tableTop,
  '12.0': '#e6dcc6',
  '11.0': 'brown',
  '11.1': '#5c4a80',
  '13.0': '#d8a09c',
};

/** Without a workbench one that sleeps would be lost. */
const leftAlone = (instrument: Instrument): Instrument => ({
  ...instrument,
  awake: true,
  surfaces: [ownSurfaces[instrument.model] ?? instrument.surfaces[0]],
});

/** Where the instruments outlive a restart of the app. */
export interface StateStorage {
  read(): string | undefined;
  write(text: string): void;
}

/** The simulated instruments, as the user left them. */
export class InstrumentList {
  private instruments: readonly Instrument[];

  constructor(
    private readonly storage: StateStorage,
    private readonly onChange: () => void,
  ) {
    const instruments = this.read() ?? InstrumentList.atFirstUse();
    this.instruments = hasWorkbench ? instruments : instruments.map(leftAlone);
  }

  private static atFirstUse = () =>
    Object.keys(ownSurfaces).map((model) => newInstrument(model, `sim-${model}`));

  private read(): Instrument[] | undefined {
    const stored = this.storage.read();
    // Instruments stored by an older build lack what was added since.
    return (
      stored &&
      JSON.parse(stored).map((instrument: Instrument) => ({
        ...newInstrument(instrument.model, instrument.serial),
        ...instrument,
      }))
    );
  }

  private write(instruments: readonly Instrument[]) {
    this.instruments = instruments;
    this.storage.write(JSON.stringify(instruments));
    this.onChange();
  }

  all = (): readonly Instrument[] => this.instruments;

  get(serial: string): Instrument {
    const instrument = this.instruments.find((one) => one.serial === serial);
    if (!instrument) throw new Error(`There is no instrument "${serial}"`);
    return instrument;
  }

  findByPeripheral = (peripheralId: string): Instrument | undefined =>
    this.instruments.find(({ peripheral_id }) => peripheral_id === peripheralId);

  add(model: string, changes: InstrumentChanges = {}): Instrument {
    const serials = new Set(this.instruments.map(({ serial }) => serial));
    let serial = `sim-${model}`;
    for (let number = 2; serials.has(serial); number++) serial = `sim-${model}-${number}`;
    const instrument = changeInstrument(newInstrument(model, serial), changes);
    this.write([...this.instruments, instrument]);
    return instrument;
  }

  remove(serial: string): void {
    this.write(this.instruments.filter((one) => one.serial !== serial));
  }

  /** Puts the instrument in the place of the one with its serial. */
  update(instrument: Instrument): void {
    this.write(this.instruments.map((one) => (one.serial === instrument.serial ? instrument : one)));
  }

  change(serial: string, changes: InstrumentChanges): void {
    this.update(changeInstrument(this.get(serial), changes));
  }

  reset(): void {
    this.write(InstrumentList.atFirstUse());
  }
}
