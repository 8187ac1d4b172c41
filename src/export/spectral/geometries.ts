import { ModelDetector } from '@/color-science/ModelDetector';
import { knownMeasurementModeForBatch } from '@/instrument/modes/measurementModes';
import type { ExportedCurve } from './exportables';

interface Geometry {
  /** Between light and eye. */
  angles: { specular: string } | { illumination: number; measurement: number };
  aperture: string;
  light: string;
  isPolarized?: boolean;
  /** All of it as QTX says it. */
  viewing: string;
}

const sphere = (specular: string, shortName: string): Geometry => ({
  angles: { specular },
  aperture: 'SAV',
  light: 'M2_UVExcluded',
  viewing: `%R SAV  ${shortName} d/0 UV Exc`,
});
const ring = (light: string, uv: 'Inc' | 'Exc'): Geometry => ({
  angles: { illumination: 45, measurement: 0 },
  aperture: 'USAV',
  light,
  viewing: `%R USAV  45/0 UV ${uv}`,
});

/** How instruments measure, by the short names of the modes. */
export const geometries = {
  SCE: sphere('Specular_Excluded', 'SCE'),
  SCI: sphere('Specular_Included', 'SCI'),
  M0: ring('M0_Incandescent', 'Inc'),
  M1: ring('M1_Daylight', 'Inc'),
  M2: ring('M2_UVExcluded', 'Exc'),
  // M2 through a polarizing filter.
  M3: { ...ring('M2_UVExcluded', 'Exc'), isPolarized: true },
};

export type GeometryName = keyof typeof geometries;

const isGeometryName = (name: string): name is GeometryName => Object.hasOwn(geometries, name);

/** The geometry of an instrument that has only one; its other batches are worked out from that. */
function ownGeometry(model: string): GeometryName | undefined {
  if (ModelDetector.isBrantixSCE(model)) return 'SCE';
  return ModelDetector.isBrantixSCI(model) || ModelDetector.isColorZephorPro(model) ? 'SCI' : undefined;
}

export const geometryOf = (model: string, mode: string): GeometryName =>
  ownGeometry(model) ?? (isGeometryName(mode) ? mode : 'M2');

/** "M1" for a curve of the mode "45/0 M1". */
export const modeOfCurve = ({ batch }: ExportedCurve): string | undefined =>
  knownMeasurementModeForBatch(batch)?.replace('45/0 ', '');
