import { DataStoreEventEmitter } from './events';

it('tells each listener only of what it listens to', () => {
  const events = new DataStoreEventEmitter();
  const heard: unknown[] = [];
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      void heard.push([name, ...args]);
  events.onAnyPaletteUpdated(note('any folder'));
  events.onPaletteUpdated(note('folder a'), 'a');
  events.onPaletteItemAddedOrRemoved(note('any item'));
  events.onPaletteItemAddedOrRemoved(note('items of a'), 'a');

  events.emitPaletteUpdated('a');
  events.emitPaletteUpdated('b', 'remote');
  events.emitPaletteItemAddedOrRemoved('a');
  events.emitPaletteItemAddedOrRemoved();
  expect(heard).toEqual([
    ['any folder', 'a', 'local'],
    ['folder a'],
    ['any folder', 'b', 'remote'],
    ['any item'],
    ['items of a'],
    ['any item'],
  ]);
});

it('ends one registration of a function and leaves the others', () => {
  const events = new DataStoreEventEmitter();
  const listener = jest.fn();
  const end = events.onQCDownsyncComplete(listener);
  events.onQCDownsyncComplete(listener);
  end();
  end();
  events.emitQCDownsyncComplete();
  expect(listener.mock.calls).toEqual([[[]]]);
});
