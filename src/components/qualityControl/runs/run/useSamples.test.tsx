/*
 * Runs useSamples against a real store while the test itself plays the page, handing in the slots
 * that a merge or a change of part would bring. It follows one chosen scan: first as a colleague's
 * scan pushes it into another slot, then through its undo, and last to a part that doesn't have
 * it.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { QCJob } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';
import { createQCStore } from '@/qc/store/QCStore';
import { greyScan } from '@/qc/testing/qcSamples';
import { type Slots, withSlots } from './changeSamples';
import { useSamples } from './useSamples';

provideTestEnvironment();

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

/**
 * Both scans have the same colour, so only serial and time tell them apart. The second is put
 * after a 0 in the timestamp and must be a single digit.
 */
const scanOf = (serial: string, second: number) =>
  new ColorReading({ ...greyScan(0.2), serial, created_at: `2026-01-01T12:00:0${second}.000Z` });
const [mine, theirs] = [scanOf('mine', 1), scanOf('theirs', 2)];

it('undoes the chosen scan, whichever slot it has by now, and chooses none in another part', async () => {
  const qcStore = createQCStore((await openTestDatabase()).db);
  jest.spyOn(QCData, 'qcStore', 'get').mockReturnValue(qcStore);
  const { uuid: jobUUID } = new QCJob();
  // Gives the job two parts with standards before the run is made, so that the run has samples for
  // each of them.
  for (let count = 0; count < 2; count++) {
    const part = await qcStore.createNewQCJobStep({ jobUUID });
    if (part) await qcStore.updateJobStepScans({ jobStep: part.with({ colorStandardScans: [mine] }) });
  }
  const run = await qcStore.createNewQCJobRun({ jobUUID });
  if (!run) throw new Error('The run was not stored.');
  const parts = await qcStore.fetchJobSteps({ jobUUID });
  const [first, second] = await qcStore.fetchJobRunSteps({ jobRunUUID: run.uuid });
  // What the page would hand in with the part of this index active. Drawing ahead and reloading do
  // nothing here, so an undo shows only in the store.
  const shown = (index: number, slots: Slots) => {
    const active = { part: parts[index], runStep: withSlots([first, second][index], slots) };
    return {
      data: { job: new QCJob(), run, parts: [active] },
      active,
      show: () => {},
      reload: async () => {},
    };
  };
  const { result, rerender } = await renderHook(useSamples, {
    wrapper,
    initialProps: shown(0, [mine, null, null]),
  });
  const choose = (index: number) => act(async () => result.current.choose(index));

  await choose(0);
  // The chosen scan moves from slot 0 to slot 1. The store gets the same slots as the page,
  // because the undo edits what is stored.
  const merged = shown(0, [theirs, mine, null]);
  await qcStore.changeRunStep(first.uuid, () => merged.active.runStep);
  await rerender(merged);
  expect(result.current.chosenIndex).toBe(1);
  await act(async () => result.current.undo());
  const stored = async () => (await qcStore.fetchJobRunSteps({ jobRunUUID: run.uuid }))[0].colorSampleScans;
  // The undo returns before its change is stored, hence the wait. Only the chosen scan may go, and
  // the colleague's stays in slot 0.
  await waitFor(async () =>
    expect((await stored()).map((scan) => scan?.serial)).toEqual(['theirs', undefined, undefined]),
  );

  // No slot of the other part has the chosen scan, so the choice must lapse rather than stay at
  // index 1.
  await rerender(shown(1, [theirs, theirs, null]));
  expect(result.current.chosenIndex).toBeUndefined();
});
