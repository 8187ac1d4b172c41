import { Product } from '@/color/Product';
import { curveForLab } from '@/color-science/curveForColor';
import { Lab } from '@/color-science/Lab';
import { addMembers, setMemberStatus } from '../qualityControl/members';
import { saveJobDocuments } from '../qualityControl/saveJobDocuments';
import type { ServiceSet } from '../store/ServiceSet';

const owner = 'owner@example.com';
const member = 'member@example.com';
const jobId = '5eed0000-0000-4000-8000-000000000100';

const published = 1;
const standardIsProduct = 1;
const conditions = { illuminant: 'D65', observer: 'TEN_DEGREE' };

/** Of the instrument that measures the job. */
const batches = ['bx1-1', 'bx1-2', 'cz2-0', 'cz2-1', 'cz2-2', 'cz2-3'];

const common = (id: string, sortOrder: number) => ({
  _id: id,
  sortOrder,
  locallyCreatedAt: '2026-01-05T09:00:00.000Z',
  locallyUpdatedAt: '2026-01-05T09:00:00.000Z',
  ownerEmail: owner,
  isDeleted: 0,
  version: 1,
});

function part(number: number, name: string, L: number, a: number, b: number) {
  const lab = new Lab({ L, a, b });
  const spectrum = curveForLab(lab).toJSON();
  const mcs = batches.map((batch) => ({ batch, model: '17.0', lab: lab.toJSON(), spectrum }));
  const attribute = { k: 'name', kt: 'Name', v: name, vt: name };
  const product = Product.fromJSON({
    uuid: `5eed0000-0000-4000-8000-00000000020${number}`,
    product_attributes: [attribute],
    colors: [{ hex: lab.toHex(), lab: lab.toJSON(), comp: 1, mcs }],
  });
  return {
    ...common(`5eed0000-0000-4000-8000-00000000010${number}`, number),
    name,
    notes: '',
    jobUUID: jobId,
    colorStandardType: standardIsProduct,
    colorStandard: { product: product.toAppDataJSON() },
    settings: {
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
    },
  };
}

const job = {
  ...common(jobId, 0),
  name: 'Garden Furniture',
  notes: 'Three samples of each part',
  status: published,
  instrumentFamily: 'brantix3',
  measurementMode: 'SCI',
  settings: { colorFormat: 'lab', cmykProfile: null, cmykIntent: null, illuminant: null, observer: null },
};
const parts = [part(1, 'Table Top', 62, -18, 22), part(2, 'Chair Frame', 30, 2, -8)];

/** A job of quality control that its owner shares with one member. */
export function seedSharedJob({ database }: ServiceSet): void {
  saveJobDocuments(database, 'jobs', owner, { docs: [job] });
  saveJobDocuments(database, 'job-steps', owner, { docs: parts });
  for (const [collection, documents] of [
    ['jobs', [job]],
    ['job-steps', parts],
  ] as const) {
    const docs = documents.flatMap(({ _id: uuid }) => [
      { uuid, email: owner, role: 'owner' },
      { uuid, email: member, role: 'member' },
    ]);
    addMembers(database, collection, owner, { docs });
  }
  setMemberStatus(database, member, { uuid: jobId, status: 'accepted', email: member });
}
