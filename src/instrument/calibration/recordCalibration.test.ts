/*
 * Runs one failed calibration through recordCalibration, with an upload and a keep that fill two
 * arrays. Each row gives another answer of the cloud and says whether the sent record must also
 * end up among the kept ones.
 */
import { beginSession } from '@/account/currentSession';
import { ColorReading } from '@/color/ColorReading';
import { joinInstrument } from '../testing/joinInstrument';
import { type CalibrationRecord, recordCalibration } from './recordCalibration';

it.each([
  ['that the cloud took is not kept', async () => ({ failed: 0 }), false],
  ['that the cloud did not take is kept', async () => ({ failed: 1 }), true],
  ['is kept when the upload fails', () => Promise.reject(new Error('offline')), true],
  [
    'stays out of the database of the next account',
    async () => {
      // The session changes while the upload is under way, so the one remembered before it is no
      // longer current and the failed record is dropped.
      beginSession();
      return { failed: 1 };
    },
    false,
  ],
])('a record %s', async (_, answer, isKept) => {
  const sent: CalibrationRecord[] = [];
  const kept: CalibrationRecord[] = [];
  joinInstrument({
    calibrationReports: {
      upload: (record) => {
        sent.push(record);
        return answer();
      },
      keep: async (record) => void kept.push(record),
    },
  });
  await recordCalibration({ scans: [new ColorReading()], error_code: '9009' });
  expect(sent).toMatchObject([{ error_code: '9009', scans: [{}] }]);
  // Comparing with what was sent also shows that a kept record has the _id of the upload.
  expect(kept).toEqual(isKept ? sent : []);
});
