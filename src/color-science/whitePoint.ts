import type { Conditions } from './conditions';
import type { Vector } from './matrix';
import { whitePoints } from './standardTables.json';

/** XYZ of a perfect white, with Y = 100. */
export function whitePoint({ illuminant, observer }: Conditions): Vector {
  const [x, y, z] = whitePoints[illuminant][observer];
  return [x, y, z];
}
