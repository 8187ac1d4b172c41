/*
 * Runs the hook inside a real navigator and on a test database, once with the user staying and
 * once with the user going back before the part is stored. Each case checks the page that is in
 * front at the end and the parts that the store still lists.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { QCData } from '@/qc/store/QCData';
import { createQCStore } from '@/qc/store/QCStore';
import { useCreatePart } from './useCreatePart';

provideTestEnvironment();

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
const Empty = () => null;
/**
 * Set at each render of `Job`, so that the test can call the hook's function from outside the
 * tree.
 */
let createPart: ReturnType<typeof useCreatePart>;

function Job() {
  createPart = useCreatePart('job');
  return null;
}

it.each([
  ['opens the new part', false, 'JobStepEditor', ['Part 1']],
  ['leaves no part behind when the user has gone back', true, 'Jobs', []],
])('%s', async (_, goesBack, page, parts) => {
  const store = createQCStore((await openTestDatabase()).db);
  // The hook reads `QCData.qcStore` when its function is called, so the getter has to be replaced
  // before that.
  jest.spyOn(QCData, 'qcStore', 'get').mockReturnValue(store);
  // Without an index the last route has the focus: the test begins on `Job`, with `Jobs` to go
  // back to.
  const routes = [{ name: 'Jobs' }, { name: 'Job' }];
  await render(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Stack.Navigator>
        <Stack.Screen name="Jobs" component={Empty} />
        <Stack.Screen name="Job" component={Job} />
        <Stack.Screen name="JobStepEditor" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => {
    // Awaiting it here would let the hook open the editor first, and `goBack` would then only lead
    // back to `Job`.
    const isMade = createPart();
    if (goesBack) navigation.goBack();
    await isMade;
  });
  expect(navigation.getCurrentRoute()?.name).toBe(page);
  expect((await store.fetchJobSteps({ jobUUID: 'job' })).map(({ name }) => name)).toEqual(parts);
});
