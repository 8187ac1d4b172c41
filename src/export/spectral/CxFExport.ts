import { CreateUUID } from '@/color/CreateUUID';
import { extractMatchingLabs } from '@/color/delta/extractMatchingLabs';
import { ColorDelta } from '@/color-science/ColorDelta';
import { formatISO, nowISO } from '@/i18n/dates';
import { themeProvider } from '@/theme/themeManager';
import { allColorSpecsFragments, colorSpecKeyForModelAndMode } from './colorSpecs';
import { createSpectralExport } from './createSpectralExport';
import type { Exportable, ExportableItem } from './exportables';
import { JobAsExportables } from './jobAsExportables';
import { uniqueNames } from './uniqueNames';
import { element, toXml, type XmlElement } from './xml';

const namespace = 'http://colorexchangeformat.com/CxF3-core';

function colorObject(
  type: 'Standard' | 'Sample',
  name: string,
  color: Exportable,
  differences: XmlElement[] = [],
): XmlElement {
  const curve = element('ReflectanceSpectrum', color.spectrum.join(' '), {
    StartWL: '400',
    ColorSpecification: colorSpecKeyForModelAndMode(color),
  });
  const content = [
    element('CreationDate', formatISO(color.createdAt)),
    element('ColorValues', [curve]),
    ...differences,
  ];
  return element('Object', content, { ObjectType: type, Id: color.uuid, Name: name });
}

function differenceOf(sample: Exportable, standard: Exportable, batch: string): XmlElement {
  const [sampleLab, standardLab] = extractMatchingLabs(sample, standard, 'D65', 'TWO_DEGREE', batch);
  const difference = sampleLab && standardLab ? ColorDelta.compare('de_2000', sampleLab, standardLab) : 0;
  return element('ColorDifferenceValues', [
    element('DeltaCIELab', [element('dE2000', String(difference), { LRatio: '1.0' })], {
      ColorSpecification: colorSpecKeyForModelAndMode(sample),
      StandardRef: standard.uuid,
    }),
  ]);
}

function objectsOf({ standard, samples = [] }: ExportableItem, name: string, batch: string) {
  if (!standard) return [];
  return [
    colorObject('Standard', name, standard),
    ...samples.flatMap((sample) =>
      sample
        ? colorObject('Sample', sample.name || 'sample', sample, [differenceOf(sample, standard, batch)])
        : [],
    ),
  ];
}

/** A colour can come several times, in a folder or in comparisons, but an Id stands for one object. */
function withOwnIds(items: readonly ExportableItem[]): ExportableItem[] {
  const taken = new Set<string>();
  const withOwnId = (color?: Exportable): Exportable | undefined => {
    if (!color) return undefined;
    const uuid = taken.has(color.uuid) ? CreateUUID() : color.uuid;
    taken.add(uuid);
    return { ...color, uuid };
  };
  return items.map(({ standard, samples }) => ({
    standard: withOwnId(standard),
    samples: samples?.map(withOwnId),
  }));
}

function documentOf(items: readonly ExportableItem[], batch: string): string {
  const names = uniqueNames(items.map(({ standard }) => standard?.name));
  const creator = themeProvider.name;
  return toXml(
    element(
      'CxF',
      [
        element('FileInformation', [
          element('Creator', creator),
          element('CreationDate', nowISO()),
          element('Description', `Exported from ${creator}`),
        ]),
        element('Resources', [
          element(
            'ObjectCollection',
            withOwnIds(items).flatMap((item, index) => objectsOf(item, names[index], batch)),
          ),
          element('ColorSpecificationCollection', allColorSpecsFragments()),
        ]),
      ],
      {
        'xmlns:xsi': 'http://www.w3.org/2001/XMLSchema-instance',
        xmlns: namespace,
        'xsi:schemaLocation': `${namespace} CxF3_Core.xsd`,
      },
    ),
  );
}

export const CxFExport = {
  ...createSpectralExport({
    extension: 'cxf',
    disabledBy: 'disableCxF',
    async write({ items, targetBatch, onProgress, append }) {
      onProgress(10);
      const text = documentOf(items, targetBatch);
      onProgress(90);
      await append(text);
    },
  }),
  JobAsExportables,
};
