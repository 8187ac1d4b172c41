/*
 * Checks the simulator as it runs when nobody can operate a bench.
 */
import { newInstrument } from './Instrument';
import { savedState } from './savedState';
import { simulator } from './simulator';

// Jest lifts this call above the imports, so the simulator already loads with the mocked value.
jest.mock('../bench/hasWorkbench', () => ({ hasWorkbench: false }));

test('without a workbench, instruments never sleep and each lies on a surface of its own', async () => {
  jest.useFakeTimers();
  const stored = ['11.0', '17.0', '16.3'].map((model) => ({
    ...newInstrument(model, `sim-${model}`),
    awake: false,
  }));
  // The instruments must be stored before `simulator()` is called, so that it starts from three
  // sleeping ones.
  savedState.write('instruments', JSON.stringify(stored));
  const { instruments, radio } = simulator();
  const surfaces = instruments.all().map((instrument) => JSON.stringify(instrument.surfaces));
  expect(new Set(surfaces).size).toBe(3);

  const pass = (seconds: number) => jest.advanceTimersByTimeAsync(1000 * seconds);
  radio.connect('peripheral-sim-11.0');
  await pass(5);
  // Even with keep-alive off, an hour without use must not end the connection.
  radio.setKeepAlive(false);
  await pass(3600);
  expect(radio.connectedSerial()).toBe('sim-11.0');
});
