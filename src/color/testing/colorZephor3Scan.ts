import { yellowCurve } from '@/color-science/testing/yellowCurve';

const yellow = { start: 400, step: 10, curve: yellowCurve };
/** The curve's Lab under D50 and 2°. */
const lab = { L: 72.97, a: 7.88, b: 66.58, illuminant: 'D50', observer: '2°' };

/** A scan of this yellow as a Color Zephor 3 answers it. */
export const colorZephor3Scan = {
  serial: 'CZ3-0001',
  model: '16.2',
  batch: 'cz2-2',
  ...yellow,
  raw_color: [...yellowCurve, 0.5629],
  batched_curves: ['bx1-2', 'cz2-2', 'po-2'].map((batch) => ({ batch, curve: yellow })),
  batched_labs: ['95', '99'].map((batch) => ({ batch, model: '16.2', lab })),
  adjusted_lab: lab,
  gloss: { gloss: 0.125 },
  battery: 3.9,
  firmware_version: '1.4',
  locallyCreatedAt: '2024-05-06T07:08:09.000Z',
};
