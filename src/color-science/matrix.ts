/**
 * Linear algebra for triples, with a matrix held as three rows. The functions return new arrays,
 * so constants can be shared between callers.
 */
export type Vector = readonly [number, number, number];
export type Matrix = readonly [Vector, Vector, Vector];

const dot = (v: Vector, w: Vector): number => v[0] * w[0] + v[1] * w[1] + v[2] * w[2];

const cross = (v: Vector, w: Vector): Vector => [
  v[1] * w[2] - v[2] * w[1],
  v[2] * w[0] - v[0] * w[2],
  v[0] * w[1] - v[1] * w[0],
];

export const multiply = (matrix: Matrix, vector: Vector): Vector => [
  dot(matrix[0], vector),
  dot(matrix[1], vector),
  dot(matrix[2], vector),
];

export const transpose = ([row1, row2, row3]: Matrix): Matrix => [
  [row1[0], row2[0], row3[0]],
  [row1[1], row2[1], row3[1]],
  [row1[2], row2[2], row3[2]],
];

export function invert([row1, row2, row3]: Matrix): Matrix {
  // The cross products of two rows each are the inverse's columns, still multiplied by the
  // determinant.
  const columns = [cross(row2, row3), cross(row3, row1), cross(row1, row2)];
  // It is 0 for a matrix without an inverse, which yields infinities or NaN and no error.
  const determinant = dot(row1, columns[0]);
  const row = (index: 0 | 1 | 2): Vector => [
    columns[0][index] / determinant,
    columns[1][index] / determinant,
    columns[2][index] / determinant,
  ];
  return [row(0), row(1), row(2)];
}
