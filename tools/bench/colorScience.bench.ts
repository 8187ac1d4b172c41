/*
 * Times colour conversions, colour differences and the making of the Orvik tables. The 1000 random
 * colours and the profile are made when the module loads, outside the timed work, and the process
 * must start in the directory that holds `assets`.
 */
import { readFileSync } from 'node:fs';
import { ColorDelta } from '../../src/color-science/ColorDelta';
import { parseIccProfile } from '../../src/color-science/icc/iccProfile';
import { Lab } from '../../src/color-science/Lab';
import { mixOrvikColors } from '../../src/color-science/orvik/orvikColors';
import { tabulateNotations } from '../../src/color-science/orvik/tabulateNotations';

const labs = Array.from({ length: 1000 }, () => Lab.random());
const profile = parseIccProfile(readFileSync('assets/icc_profiles/CoatedGRACoL2006.icc'));

export const benchmarks = [
  {
    name: '10 000 CMYK conversions',
    run() {
      for (let count = 0; count < 10; count++) {
        for (const lab of labs) profile.labToCmyk(lab, 'absolute');
      }
    },
  },
  {
    name: '100 000 CIEDE2000 differences',
    run() {
      for (let count = 0; count < 100; count++) {
        // Each pass compares with another colour, `labs[0]` to `labs[99]`: 100 passes of 1000 make
        // 100 000.
        for (const lab of labs) ColorDelta.compare('de_2000', lab, labs[count]);
      }
    },
  },
  {
    name: 'Orvik sets',
    run() {
      tabulateNotations(mixOrvikColors());
    },
  },
];
