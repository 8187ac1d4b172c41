import { element, type XmlElement } from './xml';

interface ColorSpec {
  model: string;
  /** Any, where it is missing. */
  mode?: string;
  geometry: XmlElement;
  aperture: string;
  device: string;
  illumination: string;
}

const sphere = (specular: string) => element('SphereGeometry', specular);
const ring45 = element('SingleAngle', [
  element('SingleAngleConfiguration', 'Annular'),
  element('IlluminationAngle', '45'),
  element('MeasurementAngle', '0'),
]);

/** How the maker's spectral instruments measure, by the ids under which curves refer to it. */
const colorSpecs: Readonly<Record<string, ColorSpec>> = {
  brantix1_sce: {
    model: '11.0',
    geometry: sphere('Specular_Excluded'),
    aperture: 'SAV',
    device: 'Brantix 1',
    illumination: 'UVExcluded',
  },
  brantix1_sci: {
    model: '11.1',
    geometry: sphere('Specular_Included'),
    aperture: 'SAV',
    device: 'Brantix 1 SCI',
    illumination: 'UVExcluded',
  },
  brantix2_m1: {
    model: '13.0',
    mode: 'M1',
    geometry: ring45,
    aperture: 'USAV',
    device: 'Brantix 2',
    illumination: 'M1_Daylight',
  },
  brantix2_m2: {
    model: '13.0',
    mode: 'M2',
    geometry: ring45,
    aperture: 'USAV',
    device: 'Brantix 2',
    illumination: 'M2_UVExcluded',
  },
};

interface Measurement {
  model: string;
  mode?: string;
}

/** Empty for an instrument without a specification. */
export const colorSpecKeyForModelAndMode = ({ model, mode = 'M2' }: Measurement): string =>
  Object.keys(colorSpecs).find(
    (id) => colorSpecs[id].model === model && (colorSpecs[id].mode ?? mode) === mode,
  ) ?? '';

const colorSpecElement = (id: string, { geometry, aperture, device, illumination }: ColorSpec): XmlElement =>
  element(
    'ColorSpecification',
    [
      element('TristimulusSpec', [
        element('Illuminant', 'D50'),
        element('Observer', '2_Degree'),
        element('Method', 'E308_Table5'),
      ]),
      element('MeasurementSpec', [
        element('MeasurementType', 'Spectrum_Reflectance'),
        element('GeometryChoice', [geometry]),
        element('WavelengthRange', '', { StartWL: '400', Increment: '10' }),
        element('CalibrationStandard', 'Ceramic'),
        element('Aperture', aperture),
        element('Device', [
          element('Manufacturer', 'Quillet, Inc.'),
          element('Model', device),
          element('DeviceClass', 'DeviceClass_Spot'),
          element('DeviceFilter', 'Filter_None'),
          element('DeviceIllumination', illumination),
          element('DevicePolarization', 'false'),
        ]),
      ]),
    ],
    { Id: id },
  );

export const allColorSpecsFragments = (): XmlElement[] =>
  Object.entries(colorSpecs).map(([id, spec]) => colorSpecElement(id, spec));
