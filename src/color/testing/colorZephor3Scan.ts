/** A yellow from 400 to 700 nm; L 72.97, a 7.88, b 66.58 under D50 and 2°. */
export const yellowCurve = [
  0.0638, 0.0658, 0.0676, 0.0691, 0.0703, 0.071, 0.0713, 0.0714, 0.0734, 0.0966, 0.1411, 0.2039, 0.2783,
  0.3559, 0.4282, 0.4884, 0.5322, 0.5583, 0.5688, 0.5691, 0.5678, 0.5644, 0.5597, 0.5548, 0.5508, 0.5485,
  0.5481, 0.5498, 0.5531, 0.5577, 0.5629,
];

const yellow = { start: 400, step: 10, curve: yellowCurve };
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
