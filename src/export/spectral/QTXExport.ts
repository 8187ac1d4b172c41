/*
 * Writes curves as QTX, a text of `KEY=value` lines in sections. Each standard gets a section,
 * followed by one for each of its samples, which refer to it by name. The text is built and
 * appended item by item, so a long export doesn't have to be held as one string.
 */
import { ModelDetector } from '@/color-science/ModelDetector';
import { createSpectralExport } from './createSpectralExport';
import type { ExportedCurve } from './exportables';
import { geometries, geometryOf, modeOfCurve } from './geometries';
import { uniqueNames } from './uniqueNames';

/** Geometry, aperture and light of a measurement. */
export const viewingStringForModelAndMode = (model: string, mode = 'M2'): string =>
  geometries[geometryOf(model, mode)].viewing;

/** A value runs to the end of its line, and nothing can be quoted. */
const onOneLine = (name: string) => name.replace(/\r\n|\n|\r/g, ' ');

/**
 * Rounds to the nearest second: 1,500 ms become 2.
 */
const unixSeconds = ({ createdAt }: ExportedCurve) => Math.round(new Date(createdAt).getTime() / 1000);

/**
 * An instrument that `ModelDetector` has no type for leaves the value empty; the line itself
 * stays.
 */
const instrumentName = ({ model }: ExportedCurve) =>
  ModelDetector.deviceType(model) ? ModelDetector.modelName(model) : '';

/** The lines that standards and samples share; `prefix` tells them apart. */
const measuredLines = (prefix: 'STD' | 'BAT', color: ExportedCurve) => [
  `${prefix}_INST_TYPE=${instrumentName(color)}`,
  `${prefix}_REFLPOINTS=31`,
  `${prefix}_REFLINTERVAL=10`,
  `${prefix}_REFLLOW=400`,
  `${prefix}_VIEWING=${viewingStringForModelAndMode(color.model, modeOfCurve(color))}`,
  `${prefix}_R=${color.spectrum.map((value) => value * 100).join(',')}`,
];

/**
 * Ends with a line break, so joining the sections of an item with another one puts an empty line
 * between them.
 */
const section = (lines: string[]) => `${lines.join('\n')}\n`;

const standardSection = (standard: ExportedCurve, name: string, index: number) =>
  section([
    `[STANDARD_DATA ${index}]`,
    `STD_NAME=${name}`,
    `STD_DATETIME=${unixSeconds(standard)}`,
    ...measuredLines('STD', standard),
  ]);

/**
 * `standardName` has to be the unique name written in the standard's section, as it is what ties
 * the two together. `index` starts at 0 again for each standard.
 */
const sampleSection = (sample: ExportedCurve, standardName: string, index: number) =>
  section([
    `[BATCH_DATA ${index}]`,
    `STD_NAME=${standardName}`,
    `BAT_DATETIME=${unixSeconds(sample)}`,
    `BAT_NAME=${onOneLine(sample.name)}`,
    ...measuredLines('BAT', sample),
  ]);

export const QTXExport = createSpectralExport({
  extension: 'qtx',
  disabledBy: 'disableQTX',
  async write({ items, onProgress, append }) {
    // Line breaks go first: "a\nb" and "a b" are different names until then, and would be written
    // as the same one if they were made unique earlier.
    const names = uniqueNames(items.map(({ standard }) => onOneLine(standard.name)));
    for (const [index, { standard, samples = [] }] of items.entries()) {
      const name = names[index];
      const sampleSections = samples.map((sample, sampleIndex) => sampleSection(sample, name, sampleIndex));
      await append([standardSection(standard, name, index), ...sampleSections].join('\n'));
      const count = index + 1;
      // Reports after each tenth item. With 25 items that is 40 and 80 percent; the final 100
      // comes from `createSpectralExport`.
      if (count % 10 === 0) onProgress((100 * count) / items.length);
    }
  },
});
