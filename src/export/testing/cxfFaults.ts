/*
 * Checks the text of a CxF file and gives its faults in words, or an empty list when it finds
 * none. cxfFaults parses the text and has faultsOf walk the tree from the root against the rules.
 * It then compares ids and references across the whole document, since a reference and its target
 * lie in different branches.
 */
import { DOMParser, type Element } from '@xmldom/xmldom';

/** What the schema says of the elements that the app writes: their children in order, or their text. */
const rules: Record<string, { children: RegExp } | { text: RegExp }> = {
  CxF: { children: /^FileInformation Resources $/ },
  FileInformation: { children: /^Creator CreationDate Description $/ },
  Resources: { children: /^(ObjectCollection )?ColorSpecificationCollection $/ },
  ObjectCollection: { children: /^(Object )+$/ },
  Object: { children: /^CreationDate ColorValues (ColorDifferenceValues )?$/ },
  ColorValues: { children: /^ReflectanceSpectrum $/ },
  ColorDifferenceValues: { children: /^DeltaCIELab $/ },
  DeltaCIELab: { children: /^dE2000 $/ },
  ColorSpecificationCollection: { children: /^(ColorSpecification )+$/ },
  ColorSpecification: { children: /^TristimulusSpec MeasurementSpec $/ },
  TristimulusSpec: { children: /^Illuminant Observer Method $/ },
  MeasurementSpec: {
    children: /^MeasurementType GeometryChoice WavelengthRange CalibrationStandard Aperture Device $/,
  },
  GeometryChoice: { children: /^(SphereGeometry|SingleAngle) $/ },
  SingleAngle: { children: /^SingleAngleConfiguration IlluminationAngle MeasurementAngle $/ },
  Device: {
    children: /^Manufacturer Model DeviceClass DeviceFilter DeviceIllumination DevicePolarization $/,
  },
  CreationDate: { text: /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d+)?Z$/ },
  ReflectanceSpectrum: { text: /^\d[\d.e-]*( \d[\d.e-]*)*$/ },
  dE2000: { text: /^\d[\d.e-]*$/ },
  SphereGeometry: { text: /^Specular_(In|Ex)cluded$/ },
  SingleAngleConfiguration: { text: /^(Annular|Directional|Circumferential)$/ },
  DeviceIllumination: { text: /^(M0_Incandescent|M1_Daylight|M2_UVExcluded)$/ },
  DevicePolarization: { text: /^(true|false)$/ },
};

/**
 * A letter or underscore comes first, then letters, digits, underscores, dots or hyphens: s1
 * passes, 3f1c and a/b do not.
 */
const xmlId = /^[A-Za-z_][\w.-]*$/;

function faultsOf(element: Element): string[] {
  const children = Array.from(element.childNodes).filter((node): node is Element => node.nodeType === 1);
  // Each name ends in a blank so that the patterns match whole names. The root of a right file
  // gives "FileInformation Resources ", an element without children an empty string.
  const names = children.map(({ tagName }) => `${tagName} `).join('');
  const text = element.textContent ?? '';
  // An element without a rule has to hold some text, its own or that of its descendants.
  const rule = rules[element.tagName] ?? { text: /./ };
  const isRight = 'children' in rule ? rule.children.test(names) : rule.text.test(text);
  // This one carries its values in attributes, so it may be without text.
  const isEmptyByRule = element.tagName === 'WavelengthRange';
  return [
    ...(isRight || isEmptyByRule ? [] : [`<${element.tagName}> may not hold "${names || text}"`]),
    ...children.flatMap(faultsOf),
  ];
}

/** Why readers that check a CxF3 file would refuse it. */
export function cxfFaults(text: string): string[] {
  const { documentElement: root } = new DOMParser().parseFromString(text, 'text/xml');
  if (!root) return ['There is no element'];
  const all = Array.from(root.getElementsByTagName('*'));
  // Where getAttribute gives null, the empty list makes flatMap drop the element.
  const valuesOf = (name: string) => all.flatMap((element) => element.getAttribute(name) ?? []);
  const ids = valuesOf('Id');
  // Among the ids a, b, a the last is reported as a repeat, because its index is 2 while indexOf
  // finds 0.
  return [
    ...faultsOf(root),
    ...ids.filter((id) => !xmlId.test(id)).map((id) => `"${id}" is no id`),
    ...ids.filter((id, index) => ids.indexOf(id) < index).map((id) => `The id "${id}" stands there twice`),
    ...['ColorSpecification', 'StandardRef']
      .flatMap(valuesOf)
      .filter((id) => !ids.includes(id))
      .map((id) => `Nothing has the id "${id}"`),
  ];
}
