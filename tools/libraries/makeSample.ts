// `makeSample <package id or "pictures"> <folder>` makes one sample, in a process of its own.
import { join } from 'node:path';
import { drawPictures } from './drawPictures';
import { makeLibrary } from './makeLibrary';
import { withRealFilters } from './products/sampleProduct';
import { libraryFiles } from './sampleFiles';
import { samplePackages } from './samplePackages';

const [sample, folder] = process.argv.slice(2);
if (sample === 'pictures') await drawPictures(join(folder, 'pictures'));
else {
  const packageId = Number(sample);
  const { products, ...options } = samplePackages[packageId];
  await makeLibrary(withRealFilters(products()), libraryFiles(packageId, folder), { packageId, ...options });
}
