import { invert, type Matrix, multiply, type Vector } from './matrix';

const bradford: Matrix = [
  [0.8951, 0.2664, -0.1614],
  [-0.7502, 1.7135, 0.0367],
  [0.0389, -0.0685, 1.0296],
];
const inverseBradford = invert(bradford);

/** XYZ of the colour that looks the same when the eye has adapted to another white (Bradford). */
export function adaptToWhite(xyz: Vector, from: Vector, to: Vector): Vector {
  const cones = multiply(bradford, xyz);
  const source = multiply(bradford, from);
  const target = multiply(bradford, to);
  return multiply(inverseBradford, [
    (cones[0] * target[0]) / source[0],
    (cones[1] * target[1]) / source[1],
    (cones[2] * target[2]) / source[2],
  ]);
}
