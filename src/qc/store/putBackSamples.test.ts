/*
 * Stores the same samples twice, the second time with another note, and checks that the second
 * round parses no colour and still keeps the note.
 */
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { greyScan } from '../testing/qcSamples';
import { createQCStore } from './QCStore';
import { qcCollections } from './qcCollections';

provideTestEnvironment();

it('reads no color of samples that come down again, as jobs have thousands', async () => {
  const store = createQCStore((await openTestDatabase()).db);
  // Marked as synced, because findOverwritten compares just such rows with what comes down.
  const samples = new QCJobRunStep().with({ isSynced: 1, colorSampleScans: [greyScan(0.2), null, null] });
  await store.bulkInsertOrReplace(qcCollections.jobRunSteps, [samples]);
  // Set up after the first round, so that only the second one is watched.
  const read = jest.spyOn(ColorReading, 'fromJSON');
  await store.bulkInsertOrReplace(qcCollections.jobRunSteps, [samples.with({ notes: 'Scratched' })]);
  // Checked before the samples are fetched, as reading them back isn't part of what is measured.
  expect(read).not.toHaveBeenCalled();
  expect((await store.fetchRunStepsByID([samples.uuid]))[0].notes).toBe('Scratched');
});
