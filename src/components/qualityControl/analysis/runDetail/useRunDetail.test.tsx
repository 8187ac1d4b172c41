/*
 * Tests how the run detail hook reacts when its run changes in the store while it is shown. A real
 * store on a test database stands in for the app's own, and a small component inside a real
 * navigator reports what the hook returns. Each test then changes the store and waits for the
 * report or the route to follow.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, waitFor } from '@testing-library/react-native';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { openDialogs } from '@/platform/dialogs/openDialogs';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { QCData } from '@/qc/store/QCData';
import { createQCStore, type QCStore } from '@/qc/store/QCStore';
import { greyScan } from '@/qc/testing/qcSamples';
import { useRunDetail } from './useRunDetail';

provideTestEnvironment();

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
const Empty = () => null;

const jobUUID = 'job';
/**
 * Store and run are set anew before each test, and the component below reads the run when it
 * renders.
 */
let store: QCStore;
let run: QCJobRun;
const onRun = jest.fn();

/**
 * Draws nothing and reports the uuid of the shown run and whether it is finished. Both are
 * undefined until the first read is done.
 */
function RunDetail() {
  const shown = useRunDetail(jobUUID, run.uuid).data?.run;
  onRun(shown?.uuid, shown?.isFinished);
  return null;
}

/**
 * Fills the first slots of the run's only step and empties the rest. With a count of 2 the three
 * slots become scan, scan, null.
 */
async function scan(jobRunUUID: string, count: number) {
  const [sample] = await store.fetchJobRunSteps({ jobRunUUID });
  const colorSampleScans = [0, 1, 2].map((index) => (index < count ? greyScan(0.2) : null));
  await store.updateJobRunStepScans({ jobRunStep: sample.with({ colorSampleScans }) });
}

/** The older of two finished runs. */
beforeEach(async () => {
  store = createQCStore((await openTestDatabase()).db);
  jest.spyOn(QCData, 'qcStore', 'get').mockReturnValue(store);
  const job = await store.createNewQCJob();
  if (job) await store.saveJob(job.with({ uuid: jobUUID }));
  const part = await store.createNewQCJobStep({ jobUUID });
  if (part) await store.updateJobStepScans({ jobStep: part.with({ colorStandardScans: [greyScan(0.2)] }) });
  for (let count = 0; count < 2; count++) {
    const { uuid = '' } = (await store.createNewQCJobRun({ jobUUID })) ?? {};
    await scan(uuid, 3);
    await store.setJobRunCompleted(uuid, 1);
  }
  // The older one is taken on purpose. The hook falls back to the newest completed run, so with
  // that one chosen a wrong fallback would go unnoticed.
  run = (await store.fetchJobRuns({ jobUUID }))[1];
  // The job lies below the run in the stack, so there is a screen to go back to.
  const routes = [{ name: 'PublishedJobDetail', params: { jobUUID } }, { name: 'PerRunDetail' }];
  await render(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Stack.Navigator>
        <Stack.Screen name="PublishedJobDetail" component={Empty} />
        <Stack.Screen name="PerRunDetail" component={RunDetail} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The first read has to be over, so that the tests change a run that is already shown.
  await waitFor(() => expect(onRun).toHaveBeenLastCalledWith(run.uuid, true));
});

it('leads back to the job once its run is discarded', async () => {
  await store.discardJobRuns([run]);
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('PublishedJobDetail'));
  expect(openDialogs.snapshot()).toHaveLength(1);
  // The last report is still of the discarded run, so the other one hasn't taken its place on the
  // way out.
  expect(onRun).toHaveBeenLastCalledWith(run.uuid, true);
});

it('stays with its run while a colleague has undone a scan there', async () => {
  // One scan fewer makes the run unfinished, yet it must stay the one shown.
  await scan(run.uuid, 2);
  await waitFor(() => expect(onRun).toHaveBeenLastCalledWith(run.uuid, false));
});
