/*
 * Registers one function twice; ending the first registration, even two times, must leave one
 * call, with an empty list.
 */
import { DataStoreEventEmitter } from './events';

it('ends one registration of a function and leaves the others', () => {
  const events = new DataStoreEventEmitter();
  const listener = jest.fn();
  const end = events.on('qc_downsync_complete', listener);
  events.on('qc_downsync_complete', listener);
  end();
  end();
  events.emit('qc_downsync_complete', []);
  expect(listener.mock.calls).toEqual([[[]]]);
});
