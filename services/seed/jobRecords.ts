import { MeasurementMode } from '@/color-science/MeasurementMode';
import { stepSettingsUnder } from '@/qc/settings/stepSettingsUnder';

interface NewRecord {
  id: string;
  sortOrder: number;
  owner: string;
  /** When it was made. */
  at: string;
}

/** What all records of quality control have in common. */
export const recordOf = ({ id, sortOrder, owner, at }: NewRecord) => ({
  _id: id,
  sortOrder,
  locallyCreatedAt: at,
  locallyUpdatedAt: at,
  ownerEmail: owner,
  isDeleted: 0,
  version: 1,
});

/** What the record of a job tells that is published, and measured with a Brantix 3. */
export const publishedJob = {
  status: 1,
  instrumentFamily: 'brantix3',
  measurementMode: 'SCI',
  settings: { colorFormat: 'lab', cmykProfile: null, cmykIntent: null, illuminant: null, observer: null },
};

/** How its parts are measured and judged. */
export const partSettings = stepSettingsUnder({
  illuminant: 'D65',
  observer: 'TEN_DEGREE',
  measurementMode: MeasurementMode.SCI,
});
