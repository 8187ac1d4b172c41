/*
 * Checks that going back from a new part's editor returns to the job's page at once, even while
 * the queue of `inTurn` is held up, and that the page then settles on the right parts. A store on
 * a test database and a native stack are used, with two bare components in place of the pages.
 * Each case is handed to them through the module variables `part` and `typed`, which must be set
 * before the editor opens.
 */
import { CommonActions, createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { QCData } from '@/qc/store/QCData';
import { createQCStore } from '@/qc/store/QCStore';
import { inTurn } from '../../inTurn';
import { useJobParts } from '../../jobs/detail/useJobParts';
import { changePart } from '../changePart';
import { useLeavingNewPart } from './useLeavingNewPart';

provideTestEnvironment();

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();

let part: QCJobStep;
let typed: string | undefined;
const onParts = jest.fn();

function Job() {
  onParts(useJobParts(undefined, 'job', async () => {}).parts?.map(({ name }) => name));
  return null;
}

function Editor() {
  const { uuid } = part;
  useLeavingNewPart(uuid, true, part, () => {
    // With 'Lid' typed, the stored name no longer equals the 'Part 1' it was opened with, so the
    // part stays. With nothing typed no save is started and the part is taken away, which leaves
    // an empty list.
    if (typed) void changePart(uuid, (_, store) => store.updateJobStepNameAndNotes({ uuid, name: typed }));
  });
  return null;
}

it.each([
  ['a part that is as it came', undefined, []],
  ['a name typed last', 'Lid', ['Lid']],
])('leaves without waiting for the database: %s', async (_, name, partsAfter) => {
  const store = createQCStore((await openTestDatabase()).db);
  jest.spyOn(QCData, 'qcStore', 'get').mockReturnValue(store);
  const created = await store.createNewQCJobStep({ jobUUID: 'job' });
  if (!created) throw new Error('The part was not stored.');
  part = created;
  typed = name;
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Job" component={Job} />
        <Stack.Screen name="Editor" component={Editor} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await waitFor(() => expect(onParts).toHaveBeenLastCalledWith(['Part 1']));
  await act(async () => navigation.dispatch(CommonActions.navigate('Editor')));

  // Occupies the queue with a task that ends only when `free` is called, so the route is checked
  // while the queue is still held.
  const { promise: isFree, resolve: free } = Promise.withResolvers<void>();
  void inTurn(() => isFree);
  await act(async () => navigation.goBack());
  expect(navigation.getCurrentRoute()?.name).toBe('Job');
  free();
  await waitFor(() => expect(onParts).toHaveBeenLastCalledWith(partsAfter));
});
