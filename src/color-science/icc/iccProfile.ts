import { type LabCoordinates, labToXyz, xyzToLab } from '../cieLab';
import type { Cmyk } from '../cmykDistance';
import type { Vector } from '../matrix';
import { IccBytes } from './iccBytes';
import { type LabToCmyk, readLabToCmyk } from './iccTable';

/** In the order in which they are offered. */
export const cmykIntents = ['perceptual', 'relative', 'saturation', 'absolute'] as const;

export type CmykIntent = (typeof cmykIntents)[number];

/** How a printing condition renders colours. */
export interface IccProfile {
  majorVersion: number;
  intents: CmykIntent[];
  /** Fractions of full ink for a Lab under D50. An intent that the profile lacks gives its first one. */
  labToCmyk(lab: LabCoordinates, intent: CmykIntent): Cmyk;
}

/** White of the space in which ICC profiles connect. */
const d50: Vector = [0.9642, 1, 0.8249];

/** The paper's white becomes visible: the Lab is seen from D50 and not from the paper. */
function relativeToPaper(bytes: IccBytes | undefined, convert: LabToCmyk): LabToCmyk {
  if (!bytes) return convert;
  const paper = bytes.fixedNumbers(8, 3);
  if (!paper.every((value) => value > 0)) throw new Error('ICC profile has no valid white point');
  return (lab) => {
    const [x, y, z] = labToXyz([lab.L, lab.a, lab.b], d50);
    const [L, a, b] = xyzToLab([x, y, z], [paper[0], paper[1], paper[2]]);
    return convert({ L, a, b });
  };
}

/** Reads an output profile for CMYK. Fails for any other file and for a damaged one. */
export function parseIccProfile(file: Uint8Array): IccProfile {
  const bytes = new IccBytes(file);
  if (bytes.signature(36) !== 'acsp') throw new Error('Not an ICC profile');
  if (bytes.signature(16) !== 'CMYK' || bytes.signature(20) !== 'Lab ') {
    throw new Error('Not an ICC profile for CMYK');
  }
  const profile = bytes.section(0, bytes.uint32(0));

  const tags = new Map<string, IccBytes>();
  for (let index = 0; index < profile.uint32(128); index++) {
    const entry = 132 + 12 * index;
    tags.set(profile.signature(entry), profile.section(profile.uint32(entry + 4), profile.uint32(entry + 8)));
  }
  const [perceptual, relative, saturation] = ['B2A0', 'B2A1', 'B2A2'].map((name) => {
    const tag = tags.get(name);
    return tag && readLabToCmyk(tag);
  });
  const conversions: Record<CmykIntent, LabToCmyk | undefined> = {
    perceptual,
    relative,
    saturation,
    absolute: relative && relativeToPaper(tags.get('wtpt'), relative),
  };
  const intents = cmykIntents.filter((intent) => conversions[intent]);
  const first = perceptual ?? relative ?? saturation;
  if (!first) throw new Error('ICC profile has no table for CMYK');
  return {
    majorVersion: profile.uint8(8),
    intents,
    labToCmyk: (lab, intent) => (conversions[intent] ?? first)(lab),
  };
}
