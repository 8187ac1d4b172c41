/*
 * Checks that a run whose creation had to wait for a download is dropped when the user has
 * meanwhile gone to another page. The test holds a download open, starts a run, leaves the page
 * and only then ends the download. Afterwards it starts again with the page in front, to show that
 * the same job does lead into a run.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { QCData } from '@/qc/store/QCData';
import { createQCStore } from '@/qc/store/QCStore';
import { qcSyncCoordinator } from '@/qc/sync/QCSyncCoordinator';
import { greyScan } from '@/qc/testing/qcSamples';
import { useStartRun } from './useStartRun';

provideTestEnvironment();

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
const Other = () => null;
const jobUUID = 'job';
/**
 * Handed out by the page on each draw, so that the test can start a run without a button.
 */
let start: () => unknown;

function Job() {
  start = useStartRun(jobUUID).addJobRun;
  return null;
}

it('leaves no empty run to a job whose page is left before a download lets the run begin', async () => {
  const store = createQCStore((await openTestDatabase()).db);
  jest.spyOn(QCData, 'qcStore', 'get').mockReturnValue(store);
  const part = await store.createNewQCJobStep({ jobUUID });
  // Without a standard the job would count as still syncing, and no run would be made in either
  // half of the test.
  if (part) await store.updateJobStepScans({ jobStep: part.with({ colorStandardScans: [greyScan(0.2)] }) });
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Job" component={Job} />
        <Stack.Screen name="JobRun" component={Other} />
        <Stack.Screen name="Other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // While this is held, the start waits before it reads the parts or makes a run.
  qcSyncCoordinator.tryBeginDownsync();
  let hasStarted: unknown;
  await act(async () => {
    // Kept but not awaited: it can't settle until the download ends below, so awaiting it here
    // would never return.
    hasStarted = start();
    navigation.dispatch(StackActions.push('Other'));
  });
  qcSyncCoordinator.endDownsync();
  await act(async () => hasStarted);
  expect(navigation.getCurrentRoute()?.name).toBe('Other');
  // The route alone wouldn't show a run that was made and left behind in the store.
  expect(await store.fetchJobRuns({ jobUUID })).toEqual([]);

  // The first run is gone, so this start finds no open one to ask about and goes straight to a new
  // run.
  await act(async () => navigation.goBack());
  await act(async () => start());
  expect(navigation.getCurrentRoute()?.name).toBe('JobRun');
});
