/*
 * Mounts useRun in a one-screen navigator over a test database and checks which records stay the
 * same objects across a reload. Each case changes one thing in the store or in the app state,
 * reloads, and compares the records by reference with those held before. The store is filled
 * before the page is drawn, and the page component hands the hook's latest result out through a
 * variable of the module.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { storeActions } from '@/app/state/storeActions';
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { QCJob } from '@/qc/records/QCJob';
import { QCJobRun } from '@/qc/records/QCJobRun';
import { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import { QCJobStep } from '@/qc/records/QCJobStep';
import { QCData } from '@/qc/store/QCData';
import { createQCStore, type QCStore } from '@/qc/store/QCStore';
import { qcCollections } from '@/qc/store/qcCollections';
import { greyScan } from '@/qc/testing/qcSamples';
import { standardHex } from '../../jobs/detail/standardHex';
import { type RunData, useRun } from './useRun';

provideTestEnvironment();

const Stack = createNativeStackNavigator();
const job = new QCJob().with({ isSynced: 1, instrumentFamily: 'brantix3', measurementMode: 'SCI' });
const run = new QCJobRun().with({ isSynced: 1, jobUUID: job.uuid });
// A red: greys are the same in any light.
const curve = Array.from({ length: 31 }, (_, index) => index / 40);
/**
 * The 31 values climb from 0 to 30 / 40 = 0.75, and with a start of 400 and a step of 10 the last
 * one lies at 700.
 */
const standard = [ColorReading.fromJSON({ model: '17.0', batch: 'bx1-2', start: 400, step: 10, curve })];
// Other versions of the app leave open what the app says.
const [first, second] = [0, 1].map((sortOrder) =>
  new QCJobStep().with({
    isSynced: 1,
    jobUUID: job.uuid,
    sortOrder,
    _settingsJSON: '{"numberOfSampleScans":2}',
    colorStandardScans: standard,
  }),
);
/**
 * Both parts already have their samples, so that the hook finds none to create. One of the two
 * slots is empty, which leaves room for the scan that some cases add.
 */
const samples = [first, second].map((part) =>
  QCJobRunStep.create(job.uuid, run.uuid, part).with({
    isSynced: 1,
    colorSampleScans: [greyScan(0.21), null],
  }),
);

let store: QCStore;
/**
 * Set anew on each draw, so read it after act has settled: a copy taken earlier keeps the old
 * data.
 */
let shown: ReturnType<typeof useRun>;

function Run() {
  shown = useRun({ jobUUID: job.uuid, jobRunUUID: run.uuid });
  return null;
}

/**
 * The keys are the names that the cases expect. Their order counts too, since the list of changed
 * names is compared as an array.
 */
const recordsOf = ({ job, parts: [one, two] }: RunData) => ({
  job,
  part: one.part,
  samples: one.runStep,
  'other part': two.part,
  'other samples': two.runStep,
});

/**
 * Replaces all slots of the first part, with null for an empty one: (0.21, 0.22) fills the second
 * slot, (null, null) empties both.
 */
const changeSlots = (...scans: (number | null)[]) =>
  store.changeRunStep(samples[0].uuid, (runStep) =>
    runStep.with({ colorSampleScans: scans.map((scan) => (scan === null ? null : greyScan(scan))) }),
  );

beforeEach(async () => {
  store = createQCStore((await openTestDatabase()).db);
  // Must stand before the render, because the hook takes the store from QCData each time it reads.
  jest.spyOn(QCData, 'qcStore', 'get').mockReturnValue(store);
  await store.bulkInsertOrReplace(qcCollections.jobs, [job]);
  await store.bulkInsertOrReplace(qcCollections.jobSteps, [first, second]);
  await store.bulkInsertOrReplace(qcCollections.jobRuns, [run]);
  await store.bulkInsertOrReplace(qcCollections.jobRunSteps, samples);
  await store.fetchStandardHexes(await store.fetchPartOutlines(), job);
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="JobRun" component={Run} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Until the first read is through there is no data, and a test that began earlier would have
  // nothing to compare with.
  await waitFor(() => expect(shown.data).toBeDefined());
});

// Pages draw anew only what is another object, so that one too few leaves an old figure there.
it.each<[string, () => unknown, (keyof ReturnType<typeof recordsOf>)[]]>([
  ['nothing', () => {}, []],
  ['a scan', () => changeSlots(0.21, 0.22), ['samples']],
  ['an undo', () => changeSlots(null, null), ['samples']],
  [
    "a colleague's scan",
    () =>
      store.bulkInsertOrReplace(qcCollections.jobRunSteps, [
        samples[0].with({ colorSampleScans: [greyScan(0.21), greyScan(0.23)] }),
      ]),
    ['samples'],
  ],
  [
    'other limits',
    () => store.updateJobStepSettings({ jobStep: first.with({ settings: QCJobStep.DefaultSettings }) }),
    ['part'],
  ],
  [
    'another standard',
    () => store.updateJobStepScans({ jobStep: first.with({ colorStandardScans: [greyScan(0.8)] }) }),
    ['part'],
  ],
  [
    'another mode of the job',
    () => store.bulkInsertOrReplace(qcCollections.jobs, [job.with({ measurementMode: 'SCE' })]),
    ['job'],
  ],
  [
    'another illuminant of the app',
    () => storeActions.setIlluminant('A'),
    ['job', 'part', 'samples', 'other part', 'other samples'],
  ],
])('has new records for the page after %s, and no others', async (_, change, changed) => {
  // Taken before the change, as the reload replaces what is shown.
  const before = shown.data && recordsOf(shown.data);
  await change();
  await act(() => shown.reload());
  const { data } = shown;
  if (!data || !before) throw new Error('The run is not shown.');
  // Compares by identity, not by content. A reload reads every record from the database again, so
  // even the case without a change passes only if unchanged records are handed on as the objects
  // they were.
  const isNew = Object.entries(recordsOf(data)).filter(
    ([name, record]) => Reflect.get(before, name) !== record,
  );
  expect(isNew.map(([name]) => name)).toEqual(changed);

  const { part } = data.parts[0];
  // The copy has no cached colour to lean on. A hex left over from the former standard, mode or
  // illuminant would differ from it.
  expect(standardHex(part, data.job)).toBe(standardHex(part.with({ cachedStandardHex: null }), data.job));
});
