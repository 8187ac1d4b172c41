import { CreateUUID } from '@/color/CreateUUID';
import { formatISO, nowISO } from '@/i18n/dates';
import { themeProvider } from '@/theme/themeManager';
import { allColorSpecsFragments, colorSpecKeyForModelAndMode } from './colorSpecs';
import { createSpectralExport } from './createSpectralExport';
import { difference2000 } from './difference2000';
import type { ComparedCurve, Exportable, ExportableItem, ExportedCurve } from './exportables';
import { modeOfCurve } from './geometries';
import { JobAsExportables } from './jobAsExportables';
import { uniqueNames } from './uniqueNames';
import { element, toXml, type XmlElement } from './xml';

const namespace = 'http://colorexchangeformat.com/CxF3-core';

const measurementOf = (color: ExportedCurve) => ({ model: color.model, mode: modeOfCurve(color) });

function colorObject(
  type: 'Standard' | 'Sample',
  name: string,
  color: ExportedCurve,
  differences: XmlElement[] = [],
): XmlElement {
  const curve = element('ReflectanceSpectrum', color.spectrum.join(' '), {
    StartWL: '400',
    ColorSpecification: colorSpecKeyForModelAndMode(measurementOf(color)),
  });
  const content = [
    element('CreationDate', formatISO(color.createdAt)),
    element('ColorValues', [curve]),
    ...differences,
  ];
  return element('Object', content, { ObjectType: type, Id: color.uuid, Name: name });
}

function differenceOf(sample: Exportable | ComparedCurve, standard: Exportable, batch: string): XmlElement {
  const difference = 'dE2000' in sample ? sample.dE2000 : difference2000(sample, standard, batch);
  return element('ColorDifferenceValues', [
    element('DeltaCIELab', [element('dE2000', String(difference), { LRatio: '1.0' })], {
      ColorSpecification: colorSpecKeyForModelAndMode(measurementOf(sample)),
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

/** Uuids can begin with a digit, which ids of XML can't. */
const toXmlId = (uuid: string): string =>
  /^[a-z_][\w.-]*$/i.test(uuid) ? uuid : `id-${uuid.replace(/[^\w.-]/g, '-')}`;

/** A colour can come several times, in a folder or in comparisons, but an Id stands for one object. */
function withOwnIds(items: readonly ExportableItem[]): ExportableItem[] {
  const taken = new Set<string>();
  const withOwnId = <Color extends ExportedCurve>(color?: Color): Color | undefined => {
    if (!color) return undefined;
    const ownId = toXmlId(color.uuid);
    const uuid = taken.has(ownId) ? toXmlId(CreateUUID()) : ownId;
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
  const objects = withOwnIds(items).flatMap((item, index) => objectsOf(item, names[index], batch));
  const curves = items.flatMap(({ standard, samples = [] }) => [standard, ...samples]);
  const measurements = curves.flatMap((color) => (color ? measurementOf(color) : []));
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
          // May not be empty.
          ...(objects.length > 0 ? [element('ObjectCollection', objects)] : []),
          element('ColorSpecificationCollection', allColorSpecsFragments(measurements)),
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
