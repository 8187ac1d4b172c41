/*
 * Follows a card's notes from typing to the database. The first group drives useNotesEditor with
 * fake timers and an array that collects the saved texts. The next tests take useNotesDraft alone,
 * where failing or slow saves and late reads can be staged. The last two save through DataStore
 * and look at what became of the record; each opens a database and closes it at the end.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { useNotesDraft } from '@/app/hooks/useNotesDraft';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { InspectionResult } from '@/datastore/records/InspectionResult';
import { phoneState } from '@/platform/bench/phoneState';
import { useNotesEditor } from './cards/useNotesEditor';
import { saveInspectionNotes, saveScanNotes } from './records';

describe('notes on a card', () => {
  // Storing waits for a pause in typing, so time is moved by hand; real timers return after each
  // test.
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());

  // Each call gives a fresh card with its own list of saved texts, in the order of saving.
  async function openCard() {
    const saved: string[] = [];
    const card = {
      stored: 'old',
      save: async (notes: string) => void saved.push(notes),
      isEditing: false,
      onNudgeScroll: () => {},
    };
    const { result, rerender, unmount } = await renderHook(useNotesEditor, { initialProps: card });
    return {
      saved,
      // A function, because result.current is replaced at each render and a value read once would
      // go stale.
      editor: () => result.current,
      type: (notes: string) => act(() => result.current.type(notes)),
      wait: (ms: number) => act(() => jest.advanceTimersByTime(ms)),
      // Changes apply to the original props, not to those shown last, so a prop left out goes back
      // to its first value.
      show: (changes: Partial<typeof card>) => rerender({ ...card, ...changes }),
      unmount,
    };
  }

  it('are stored once after a pause in typing', async () => {
    const { saved, type, wait, unmount } = await openCard();
    await type('ne');
    await wait(250);
    await type('new');
    await wait(250);
    // 500 ms have passed, but only 250 since the last keystroke, which started the wait anew.
    expect(saved).toEqual([]);
    await wait(50);
    // Closing the card stores what is still unsaved, so a single entry also proves that the text
    // wasn't stored twice.
    await unmount();
    expect(saved).toEqual(['new']);
  });

  it('are stored at the end of edit mode and of the card, but only when they changed', async () => {
    const { saved, editor, type, show, unmount } = await openCard();
    await show({ isEditing: true });
    expect(editor().isOpen).toBe(true);
    // Edit mode came and went without typing, so the store at its end has nothing to save.
    await show({ isEditing: false });
    expect([editor().isOpen, saved]).toEqual([false, []]);
    await show({ isEditing: true });
    await type('a');
    await show({ isEditing: false });
    // Typed outside edit mode, and no time passes, so only closing the card is left to store it.
    await type('b');
    await unmount();
    expect(saved).toEqual(['a', 'b']);
  });

  it('are stored as soon as the app is no longer active', async () => {
    const { saved, type } = await openCard();
    await type('new');
    await act(async () => phoneState.set({ appState: 'inactive' }));
    // The app state is shared with the tests that follow, so it is put back.
    phoneState.set({ appState: 'auto' });
    expect(saved).toEqual(['new']);
  });

  it('follow another phone unless they are being written, and end with a deleted record', async () => {
    const { saved, editor, type, show, unmount } = await openCard();
    await show({ stored: 'theirs' });
    expect(editor().text).toBe('theirs');
    // From here the draft differs from what is stored, so an incoming text no longer replaces it.
    await type('mine');
    await show({ stored: 'theirs again' });
    expect(editor().text).toBe('mine');
    // Without this the unmount would store "mine" for a record that is gone.
    await act(() => editor().drop());
    await unmount();
    expect(saved).toEqual([]);
  });
});

it('keeps the text until it is stored, and tries again when the card closes', async () => {
  const told = jest.spyOn(Alerts.NotSaved, 'show').mockImplementation();
  // Fails once and then succeeds, so the second call has to come from closing the card.
  const save = jest.fn().mockRejectedValueOnce(new Error('full')).mockResolvedValue(undefined);
  const { result, rerender, unmount } = await renderHook(
    ({ stored }: { stored: string }) => useNotesDraft(stored, save),
    {
      initialProps: { stored: 'old' },
    },
  );
  await act(() => result.current.type('new'));
  await act(async () => result.current.store());
  // The failed text still counts as unsaved, so news from outside must not replace it.
  await rerender({ stored: 'theirs' });
  expect([result.current.text, told.mock.calls.length]).toEqual(['new', 1]);
  await unmount();
  expect(save.mock.calls).toEqual([['new'], ['new']]);
});

it('takes a text that has been typed over for no news, however late it is read', async () => {
  const save = jest.fn().mockResolvedValue(undefined);
  const { result, rerender } = await renderHook(
    ({ stored }: { stored: string }) => useNotesDraft(stored, save),
    { initialProps: { stored: '' } },
  );
  // Both texts are stored while the prop stays as it was, as if the database were read late.
  for (const text of ['Scr', 'Scratch']) {
    await act(() => result.current.type(text));
    await act(async () => result.current.store());
  }
  const shown: string[] = [];
  // The first "Scr" is only an echo of an older save of one's own and is passed over. After
  // "theirs" the same text is news, so it shows.
  for (const stored of ['Scr', 'Scratch', 'theirs', 'Scr']) {
    await rerender({ stored });
    shown.push(result.current.text);
  }
  expect(shown).toEqual(['Scratch', 'Scratch', 'theirs', 'Scr']);
});

it('shows when another phone takes a text back, also one that was read while it was being stored', async () => {
  // Lets the test decide when the save ends.
  let end = () => {};
  const storing = new Promise<void>((resolve) => {
    end = resolve;
  });
  const { result, rerender } = await renderHook(
    ({ stored }: { stored: string }) => useNotesDraft(stored, () => storing),
    { initialProps: { stored: '' } },
  );
  await act(() => result.current.type('Scratch'));
  await act(async () => result.current.store());
  // The text comes back before its save has ended. The later return to the earlier text must still
  // count as news.
  await rerender({ stored: 'Scratch' });
  await act(async () => end());
  await rerender({ stored: '' });
  expect(result.current.text).toBe('');
});

it('keeps all else that a scan has, and brings no deleted scan back', async () => {
  joinApp();
  provideTestEnvironment();
  await DataStore.startAndInit('notes');
  // Taken off the store and called on their own, so they have to work without it as their "this".
  const { insert, getByUuid, markAsDeleted } = DataStore.scanStore;
  // Starts as synced, so the false below shows that saving the notes changed the mark.
  const scan = new Scan({ colorReading: ColorReading.fromJSON(colorZephor3Scan), isSynced: true });
  scan.colorReading.extra_data = { job_name: 'Hall' };
  await insert(scan);
  await saveScanNotes(scan.uuid, 'Door');
  const saved = await getByUuid(scan.uuid);
  expect(saved).toMatchObject({
    isSynced: false,
    colorReading: { extra_data: { job_name: 'Hall', notes: 'Door' } },
  });
  await markAsDeleted([scan]);
  // The uuid is still known to the caller, but saving under it must not create the record anew.
  await saveScanNotes(scan.uuid, 'Wall');
  expect(await getByUuid(scan.uuid)).toBeNull();
  await DataStore.closeDB();
});

it('shows notes on the current comparison wherever it is exported, and none of another one', async () => {
  joinApp();
  provideTestEnvironment();
  await DataStore.startAndInit('comparisons');
  const sampleWrapper = ColorReading.fromJSON(colorZephor3Scan).asWrapper();
  const [current, other] = [1, 2].map(() => new InspectionResult({ sampleWrapper }));
  for (const comparison of [current, other]) await DataStore.inspectionStore.insert(comparison);
  storeActions.setCurrentCompareInspection(current);
  await saveInspectionNotes(current.uuid, 'Door');
  // Saved last, so it would replace "Door" in the app state if notes went there whatever their
  // uuid.
  await saveInspectionNotes(other.uuid, 'Wall');
  const { currentInspection } = store.getState().compare;
  expect(currentInspection).toMatchObject({ uuid: current.uuid, extra_data: { notes: 'Door' } });
  // The same object, not just an equal one: saving notes leaves the sample of the current
  // comparison in place.
  expect(currentInspection?.sampleWrapper).toBe(sampleWrapper);
  await DataStore.closeDB();
});
