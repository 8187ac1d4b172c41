/*
 * Takes one gate through both waits in turn, so each step rests on the creations and downloads
 * still open from those before.
 */
import { QCSyncCoordinator } from './QCSyncCoordinator';

it('lets a download wait for all run creations, but not for ever, and them for it', async () => {
  const gate = new QCSyncCoordinator();
  gate.endRunCreation(); // One too many doesn't count.
  expect([gate.tryBeginRunCreation(), gate.tryBeginRunCreation()]).toEqual([true, true]);
  expect(await gate.beginDownsyncWhenReady(10)).toBe(false);
  const download = gate.beginDownsyncWhenReady();
  // One of two creations is left, so this wakes nobody yet.
  gate.endRunCreation();
  expect(gate.isDownsyncActive).toBe(false);
  gate.endRunCreation();
  expect(await download).toBe(true);

  const creations = Promise.all([gate.beginRunCreationWhenReady(), gate.beginRunCreationWhenReady()]);
  expect(gate.tryBeginDownsync()).toBe(false);
  gate.endDownsync();
  await creations;
  // The single end woke both waiting creations, and these now block a download.
  expect(gate.tryBeginDownsync()).toBe(false);
});
