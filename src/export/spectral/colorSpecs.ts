/*
 * Describes how curves were measured, as the colour specifications of a CxF document, and gives
 * the ids by which curves refer to them. Key and element both come from `specOf`, so a reference
 * finds its element if the same measurement is passed to `allColorSpecsFragments`. Listed
 * instruments have fixed specifications; for others one is made up from model and geometry.
 */
import { ModelDetector } from '@/color-science/ModelDetector';
import { type GeometryName, geometries, geometryOf } from './geometries';
import { element, type XmlElement } from './xml';

interface ColorSpec {
  id: string;
  device: string;
  geometry: GeometryName;
}

/**
 * Gives one specification for each geometry: "brantix2" with M1 and M2 becomes `brantix2_m1` and
 * `brantix2_m2`.
 */
const specsOf = (id: string, device: string, names: readonly GeometryName[]): ColorSpec[] =>
  names.map((geometry) => ({ id: `${id}_${geometry.toLowerCase()}`, device, geometry }));

/** How the maker's spectral instruments measure, by model. */
const specsOfModel: Readonly<Record<string, readonly ColorSpec[]>> = {
  '11.0': specsOf('brantix1', 'Brantix 1', ['SCE']),
  '11.1': specsOf('brantix1', 'Brantix 1 SCI', ['SCI']),
  '13.0': specsOf('brantix2', 'Brantix 2', ['M1', 'M2']),
  '17.0': specsOf('brantix3', 'Brantix 3', ['SCE', 'SCI', 'M0', 'M1', 'M2', 'M3']),
};

interface Measurement {
  model: string;
  mode?: string;
}

/** Libraries have curves of other instruments too. */
function specOf({ model, mode = 'M2' }: Measurement): ColorSpec {
  const geometry = geometryOf(model, mode);
  // The id depends on nothing but the model, so curves of one instrument share it: "12.3" gives
  // `instrument12_3`. The word in front keeps the id from beginning with a digit, which XML
  // doesn't allow.
  const id = `instrument${model.replace(/\W/g, '_')}`;
  const [other] = specsOf(id, ModelDetector.modelName(model) || 'Unknown', [geometry]);
  // A listed model falls back too when its list lacks the geometry, so there is a specification
  // for whatever `geometryOf` returns.
  return specsOfModel[model]?.find((spec) => spec.geometry === geometry) ?? other;
}

export const colorSpecKeyForModelAndMode = (measurement: Measurement): string => specOf(measurement).id;

/**
 * Only sphere geometries have `specular`, so its presence decides between the two forms and
 * narrows the type for the angles below.
 */
function geometryElement({ angles }: (typeof geometries)[GeometryName]): XmlElement {
  if ('specular' in angles) return element('SphereGeometry', angles.specular);
  return element('SingleAngle', [
    element('SingleAngleConfiguration', 'Annular'),
    element('IlluminationAngle', String(angles.illumination)),
    element('MeasurementAngle', String(angles.measurement)),
  ]);
}

/**
 * Illuminant and observer are the same for all specifications, whatever conditions the app shows.
 * Start and step of the wavelengths have to fit the spectra, which run from 400 nm in steps of 10.
 */
function colorSpecElement({ id, device, geometry: name }: ColorSpec): XmlElement {
  const geometry = geometries[name];
  return element(
    'ColorSpecification',
    [
      element('TristimulusSpec', [
        element('Illuminant', 'D50'),
        element('Observer', '2_Degree'),
        element('Method', 'E308_Table5'),
      ]),
      element('MeasurementSpec', [
        element('MeasurementType', 'Spectrum_Reflectance'),
        element('GeometryChoice', [geometryElement(geometry)]),
        element('WavelengthRange', '', { StartWL: '400', Increment: '10' }),
        element('CalibrationStandard', 'Ceramic'),
        element('Aperture', geometry.aperture),
        element('Device', [
          element('Manufacturer', 'Quillet, Inc.'),
          element('Model', device),
          element('DeviceClass', 'DeviceClass_Spot'),
          element('DeviceFilter', 'Filter_None'),
          element('DeviceIllumination', geometry.light),
          element('DevicePolarization', String(geometry.isPolarized ?? false)),
        ]),
      ]),
    ],
    { Id: id },
  );
}

/** Those of the maker's spectral instruments, and whatever else the measurements need. */
export function allColorSpecsFragments(measurements: readonly Measurement[] = []): XmlElement[] {
  const specs = [...Object.values(specsOfModel).flat(), ...measurements.map(specOf)];
  // Two elements may not have the same id, so the map keeps one for each. Without measurements
  // there are 1 + 1 + 2 + 6 = 10, and a curve measured in one of those ways adds none.
  return [...new Map(specs.map((spec) => [spec.id, spec])).values()].map(colorSpecElement);
}
