import { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';

provideTestEnvironment();
const row = JSON.stringify(Scan.fromColorReading(ColorReading.fromJSON(colorZephor3Scan)).toServerJSON());

export const benchmarks = [
  {
    name: 'colour records: 50 Color Zephor 3 scans as a page of the history',
    run() {
      for (let index = 0; index < 50; index++) {
        const scan = new Scan(JSON.parse(row));
        scan.hex('D65', 'TEN_DEGREE', { batch: 'cz2-2' });
        scan.supported_batches.includes('cz2-2');
      }
    },
  },
];
