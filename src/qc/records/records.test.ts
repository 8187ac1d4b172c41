/*
 * Checks how the records of quality control keep, freeze, copy and exchange their data. The cases
 * go through the public setters, `with` and the factories, and compare what the getters then say.
 * Two of them also look at the stored JSON text, since that is what rows and the cloud must agree
 * on. The test environment for colours has to be in place before any scan is made.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { greyScan as scan } from '../testing/qcSamples';
import { QCJob, QCJobStatus } from './QCJob';
import { QCJobRun } from './QCJobRun';
import { QCJobRunStep } from './QCJobRunStep';
import { QCJobStep } from './QCJobStep';

beforeAll(() => provideTestEnvironment());

/**
 * Goes through the average, so it is undefined for a run step without filled slots.
 */
const lightness = (runStep: QCJobRunStep) => runStep.sampleWrapper?.selectedColor()?.labColor('D65').L;

it('averages the filled slots and counts the empty ones', () => {
  const runStep = new QCJobRunStep();
  // One filled slot of three: were the empty ones averaged in, the lightness would differ from
  // that of the single scan.
  runStep.colorSampleScans = [scan(0.2), null, null];
  expect(lightness(runStep)).toBeCloseTo(scan(0.2).labColor('D65').L);
  expect([runStep.sampleScanCount, runStep.filledSlots, runStep.hasAllScans]).toEqual([3, 1, false]);
  // Held on to for the last check, which wants the very same object and not just an equal one.
  const before = runStep.sampleWrapper;
  // The copy gets its own text and average, while the original must still have one filled slot and
  // its memoised wrapper.
  const changed = runStep.with({ colorSampleScans: [scan(0.2), scan(0.4), scan(0.4)] });
  expect([changed.hasAllScans, Number(lightness(changed)) > 60]).toEqual([true, true]);
  expect([runStep.filledSlots, runStep.sampleWrapper === before]).toEqual([1, true]);
});

it('freezes the standard and the settings of the part in the run', () => {
  const part = new QCJobStep();
  part.colorStandardScans = [scan(0.2)];
  part.settings = { ...QCJobStep.DefaultSettings, numberOfSampleScans: 5 };
  const runStep = QCJobRunStep.create('job', 'run', part);
  // The part changes after the run step was made; the run step must still ask for 5 scans and have
  // its standard.
  part.settings = QCJobStep.DefaultSettings;
  // An empty list, unlike null, does replace the standard, which leaves the part without a
  // definition, colour or batches.
  part.colorStandardScans = [];
  expect([runStep.settings.numberOfSampleScans, runStep.hasColorStandardDefinition]).toEqual([5, true]);
  expect([part.hasColorStandardDefinition, part.standardWrapper, part.standardBatches]).toEqual([
    false,
    undefined,
    [],
  ]);
});

it('comes back from the cloud as it went up, without what only this phone knows', () => {
  const samples = new QCJobRunStep().with({ jobUUID: 'job', colorSampleScans: [scan(0.3), null] });
  samples.touch();
  const { _colorSampleJSON, uuid } = samples;
  // Passing through text drops undefined properties, as a real transfer would.
  const sent = JSON.parse(JSON.stringify(samples.toAppDataJSON()));
  expect(QCJobRunStep.fromAppDataJSON(sent)).toMatchObject({
    _colorSampleJSON,
    uuid,
    jobUUID: 'job',
    isSynced: 1,
    _statsJSON: '{}',
  });
  // The completion time goes up as an ISO string and must come back as the same milliseconds. The
  // instrument family isn't sent, so it comes back undefined.
  const run = new QCJobRun().with({ instrumentFamilyAtRun: 'brantix3', locallyCompletedAt: 1.7e12 });
  const { instrumentFamilyAtRun, locallyCompletedAt } = QCJobRun.fromAppDataJSON(run.toAppDataJSON());
  expect([instrumentFamilyAtRun, locallyCompletedAt]).toEqual([undefined, 1.7e12]);
});

// The illuminant A counts only together with a format that is accepted: beside 'xyz' it is dropped
// with the format, beside 'cmyk' it stays. Unreadable text gives the same defaults as an empty
// object.
it.each([
  ['{}', 'lab', null],
  ['no JSON', 'lab', null],
  ['{"colorFormat":"xyz","illuminant":"A"}', 'lab', null],
  ['{"colorFormat":"cmyk","illuminant":"A"}', 'cmyk', 'A'],
])('reads the job settings %s', (_settingsJSON, colorFormat, illuminant) => {
  const { settings } = new QCJob().with({ _settingsJSON });
  expect(settings).toMatchObject({ colorFormat, illuminant, cmykProfile: null });
});

it("copies somebody else's published job as a draft of one's own", () => {
  jest.spyOn(CurrentUser, 'email', 'get').mockReturnValue('Me@example.com');
  const job = new QCJob().with({ owner: 'other@example.com', status: QCJobStatus.Published, name: 'Doors' });
  // The copy keeps the measurement mode and remembers its origin in `parentUUID`, but not the
  // instrument family.
  const copy = QCJob.clone(job.with({ instrumentFamily: 'brantix3', measurementMode: '45/0 M2' }));
  expect(copy).toMatchObject({ name: 'Doors', parentUUID: job.uuid, measurementMode: '45/0 M2' });
  expect([copy.isDraft, copy.instrumentFamily]).toEqual([true, undefined]);
  expect([copy.isOwnedByCurrentUser, job.isOwnedByCurrentUser]).toEqual([true, false]);
  expect(job.with({ owner: 'me@EXAMPLE.com' }).isOwnedByCurrentUser).toBe(true);
});
