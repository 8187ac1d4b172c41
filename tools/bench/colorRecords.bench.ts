/*
 * Measures rebuilding one stored scan 50 times and asking each copy for a hex colour and its
 * batches.
 */
import { ColorReading } from '@/color/ColorReading';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';

const stored = JSON.stringify(ColorReading.fromJSON(colorZephor3Scan).toAppDataJSON());

export const benchmarks = [
  {
    name: 'colour records: a history page of 50 Color Zephor 3 scans',
    run() {
      for (let index = 0; index < 50; index++) {
        // Parsing anew gives each reading an object of its own, as separate records would.
        const reading = ColorReading.fromAppDataJSON(JSON.parse(stored));
        reading.hex('D65', 'TEN_DEGREE', { batch: 'cz2-2' });
        reading.supported_batches.includes('cz2-2');
      }
    },
  },
];
