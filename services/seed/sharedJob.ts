/*
 * Stores one published job of quality control with two parts. The documents are built when the
 * module loads; `seedSharedJob` saves them, enters the owner and the member for the job and for
 * each part, and then marks the member's share of the job as accepted.
 */
import { Product } from '@/color/Product';
import type { LabCoordinates } from '@/color-science/cieLab';
import { curveForLab } from '@/color-science/curveForColor';
import { Lab } from '@/color-science/Lab';
import { tableTop } from '@/platform/simulator/surfaceSamples';
import { addMembers, setMemberStatus } from '../qualityControl/members';
import { saveJobDocuments } from '../qualityControl/saveJobDocuments';
import type { ServiceSet } from '../store/ServiceSet';
import { partSettings, publishedJob, recordOf } from './jobRecords';

const owner = 'owner@example.com';
const member = 'member@example.com';
const jobId = '5eed0000-0000-4000-8000-000000000100';

const at = '2026-01-05T09:00:00.000Z';
const standardIsProduct = 1;

/** The batches in which the job's instrument measures. */
const batches = ['bx1-1', 'bx1-2', 'cz2-0', 'cz2-1', 'cz2-2', 'cz2-3'];

const common = (id: string, sortOrder: number) => recordOf({ id, sortOrder, owner, at });

/**
 * Everything comes from the one Lab: hex and spectrum are computed from it, and all six batches
 * get the same values, so the standard has a color in whichever of them is measured. `number` ends
 * both ids, so part 2 has an id ending in 102 and a product ending in 202. A part 0 would take the
 * id of the job itself.
 */
function part(number: number, name: string, color: LabCoordinates) {
  const lab = new Lab(color);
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
    settings: partSettings,
  };
}

const job = {
  ...common(jobId, 0),
  name: 'Garden Furniture',
  notes: 'Three samples of each part',
  ...publishedJob,
};
const parts = [part(1, 'Table Top', tableTop), part(2, 'Chair Frame', { L: 30, a: 2, b: -8 })];

/** A job of quality control that its owner shares with one member. */
export function seedSharedJob({ database }: ServiceSet): void {
  saveJobDocuments(database, 'jobs', owner, { docs: [job] });
  saveJobDocuments(database, 'job-steps', owner, { docs: parts });
  for (const [collection, documents] of [
    ['jobs', [job]],
    ['job-steps', parts],
  ] as const) {
    // Each document yields two entries, one for each person: the job gives two, the parts four.
    const docs = documents.flatMap(({ _id: uuid }) => [
      { uuid, email: owner, role: 'owner' },
      { uuid, email: member, role: 'member' },
    ]);
    addMembers(database, collection, owner, { docs });
  }
  // Comes after the loop, which has entered the member. It names the job alone; no status is set
  // for the parts here.
  setMemberStatus(database, member, { uuid: jobId, status: 'accepted', email: member });
}
