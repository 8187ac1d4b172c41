/*
 * Writes curves as one CxF document, which is XML. `documentOf` first settles names and ids, then
 * turns each standard and its samples into objects and adds the colour specifications that they
 * refer to. The references work by id inside the document: a curve names its specification, and a
 * difference names its standard. The whole text is built in memory and appended at once.
 */
import { formatISO, nowISO } from '@/i18n/dates';
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { themeProvider } from '@/theme/themeManager';
import { allColorSpecsFragments, colorSpecKeyForModelAndMode } from './colorSpecs';
import { createSpectralExport } from './createSpectralExport';
import type { ComparedCurve, ExportableItem, ExportedCurve } from './exportables';
import { modeOfCurve } from './geometries';
import { uniqueNames } from './uniqueNames';
import { element, toXml, type XmlElement } from './xml';

const namespace = 'http://colorexchangeformat.com/CxF3-core';

/**
 * Serves both the references in the objects and the list of specifications, so that the two agree
 * on the id.
 */
const measurementOf = (color: ExportedCurve) => ({ model: color.model, mode: modeOfCurve(color) });

function colorObject(
  type: 'Standard' | 'Sample',
  name: string,
  color: ExportedCurve,
  differences: XmlElement[] = [],
): XmlElement {
  // The values are fractions separated by spaces. Just the start of the range stands here; the
  // step of 10 nm is in the specification.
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

/**
 * `standard` must already have its final id from `withOwnIds`, or `StandardRef` would point to no
 * object.
 */
const differenceOf = (sample: ComparedCurve, standard: ExportedCurve): XmlElement =>
  element('ColorDifferenceValues', [
    element('DeltaCIELab', [element('dE2000', String(sample.dE2000), { LRatio: '1.0' })], {
      ColorSpecification: colorSpecKeyForModelAndMode(measurementOf(sample)),
      StandardRef: standard.uuid,
    }),
  ]);

const objectsOf = ({ standard, samples = [] }: ExportableItem, name: string) => [
  colorObject('Standard', name, standard),
  ...samples.map((sample) =>
    colorObject('Sample', sample.name || 'sample', sample, [differenceOf(sample, standard)]),
  ),
];

/** Uuids can begin with a digit, which ids of XML can't. */
const toXmlId = (uuid: string): string =>
  /^[a-z_][\w.-]*$/i.test(uuid) ? uuid : `id-${uuid.replace(/[^\w.-]/g, '-')}`;

/** A colour can come several times, in a folder or in comparisons, but an Id stands for one object. */
function withOwnIds(items: readonly ExportableItem[]): ExportableItem[] {
  const taken = new Set<string>();
  const withOwnId = <Color extends ExportedCurve>(color: Color): Color => {
    const ownId = toXmlId(color.uuid);
    // Compares converted ids, since different uuids can become equal: "a/b" and "a b" both give
    // "id-a-b". The first colour keeps its id and a later one gets a new one.
    const uuid = taken.has(ownId) ? toXmlId(CreateUUID()) : ownId;
    taken.add(uuid);
    return { ...color, uuid };
  };
  // Standards and samples draw on the same set, as their objects lie in one collection. The
  // colours are copied, so the caller's items keep their uuids.
  return items.map(({ standard, samples }) => ({
    standard: withOwnId(standard),
    samples: samples?.map(withOwnId),
  }));
}

function documentOf(items: readonly ExportableItem[]): string {
  const names = uniqueNames(items.map(({ standard }) => standard.name));
  // `withOwnIds` keeps the number and order of the items, so `index` finds the name made for the
  // same standard.
  const objects = withOwnIds(items).flatMap((item, index) => objectsOf(item, names[index]));
  // The original items will do here, because a specification depends on model and mode and not on
  // the uuid.
  const curves = items.flatMap(({ standard, samples = [] }) => [standard, ...samples]);
  const measurements = curves.map(measurementOf);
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

export const CxFExport = createSpectralExport({
  extension: 'cxf',
  disabledBy: 'disableCxF',
  async write({ items, onProgress, append }) {
    onProgress(10);
    const text = documentOf(items);
    // The document is built in one go, so there are no steps between. The 100 comes from
    // `createSpectralExport` once the text is appended.
    onProgress(90);
    await append(text);
  },
});
