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

const conditions = { illuminant: 'D65', observer: 'TEN_DEGREE' };

/** Of a job that is measured with a Brantix 3. */
export const publishedJob = {
  status: 1,
  instrumentFamily: 'brantix3',
  measurementMode: 'SCI',
  settings: { colorFormat: 'lab', cmykProfile: null, cmykIntent: null, illuminant: null, observer: null },
};

/** How its parts are measured and judged. */
export const partSettings = {
  numberOfSampleScans: 3,
  ...conditions,
  measurementMode: 'SCI',
  perToleranceConditions: true,
  tolerances: [
    {
      id: 'default-de2000-centroid',
      kind: 'deltaE',
      metric: 'de_2000',
      stat: 'centroid',
      warn: 1.5,
      fail: 2.25,
      ...conditions,
    },
  ],
};
