/*
 * Turns a table of an ICC profile into a function from Lab to ink fractions. The bytes are read
 * once: `readLabToCmyk` checks the channel counts, and the reader for the table's type returns a
 * list of stages. A conversion then encodes the Lab as three fractions and passes them through the
 * stages in order, each taking the values of the one before. The grid stage turns three values
 * into four, so what comes before it works on inputs and what follows on inks.
 */
import type { LabCoordinates } from '../cieLab';
import { clip } from '../clip';
import type { Cmyk } from '../cmykDistance';
import type { IccBytes } from './iccBytes';
import { type IccCurve, readCurves, sampledCurve } from './iccCurve';

export type LabToCmyk = (lab: LabCoordinates) => Cmyk;

/** One step on the way from a Lab to inks; all values are fractions. */
type Stage = (values: readonly number[]) => number[];

const inputs = 3;
const inks = 4;

// Plain loops: pictures and exports convert many colours, and `map` takes half as long again.

const throughCurves =
  (curves: readonly IccCurve[]): Stage =>
  (values) => {
    const result: number[] = [];
    for (let index = 0; index < curves.length; index++) result.push(curves[index](values[index]));
    return result;
  };

/** Interpolates between the eight corners of the cell that the values lie in. */
function throughGrid(sizes: readonly number[], points: Float64Array): Stage {
  return (values) => {
    const result = [0, 0, 0, 0];
    const cells = [0, 0, 0];
    const shares = [0, 0, 0];
    for (let axis = 0; axis < inputs; axis++) {
      // With 17 points on an axis, 0.52 lies at position 8.32: cell 8, share 0.32.
      const position = clip(values[axis]) * (sizes[axis] - 1);
      // The last cell begins at the last point but one. So 1 on an axis of 17 gives cell 15 with
      // share 1, and no corner lies outside the grid.
      cells[axis] = Math.min(Math.floor(position), sizes[axis] - 2);
      shares[axis] = position - cells[axis];
    }
    for (let corner = 0; corner < 8; corner++) {
      let weight = 1;
      let point = 0;
      for (let axis = 0; axis < inputs; axis++) {
        // Bit `axis` of the corner's number picks the upper or lower end on that axis. The eight
        // weights add up to 1.
        const isUpper = (corner >> axis) & 1;
        weight *= isUpper ? shares[axis] : 1 - shares[axis];
        // The first input varies slowest. With 17 points per axis, cells 1, 2 and 3 give (1 * 17 +
        // 2) * 17 + 3 = 326, whose inks start at 4 * 326.
        point = point * sizes[axis] + cells[axis] + isUpper;
      }
      for (let ink = 0; ink < inks; ink++) result[ink] += weight * points[inks * point + ink];
    }
    return result;
  };
}

function readGrid(bytes: IccBytes, offset: number, sizes: readonly number[], valueSize: 1 | 2): Stage {
  // Interpolation needs two points per axis; a single one would make the cell -1.
  if (sizes.some((size) => size < 2)) throw new Error('ICC table has too few points');
  const count = inks * sizes.reduce((product, size) => product * size, 1);
  return throughGrid(sizes, bytes.fractions(offset, count, valueSize));
}

function throughMatrix(numbers: readonly number[]): Stage {
  // Nine factors come row by row, then three offsets. Results may leave 0 to 1.
  return ([x, y, z]) =>
    [0, 1, 2].map(
      (row) => numbers[3 * row] * x + numbers[3 * row + 1] * y + numbers[3 * row + 2] * z + numbers[9 + row],
    );
}

/**
 * a and b from -128 to 127 span 0 to 1, so a neutral 0 becomes 128 / 255, about 0.502.
 */
const encodeLab = ({ L, a, b }: LabCoordinates) => [L / 100, (a + 128) / 255, (b + 128) / 255].map(clip);

/** "mft2" counts L 100 as 0xFF00, also in files of version 4. */
const encodeLabForMft2 = (lab: LabCoordinates) => encodeLab(lab).map((value) => (value * 65280) / 65535);

/** Types "mft1" and "mft2". Their matrix is for XYZ only. */
function readMft(bytes: IccBytes, valueSize: 1 | 2): Stage[] {
  const size = bytes.uint8(10);
  const [inputEntries, outputEntries] = valueSize === 1 ? [256, 256] : [bytes.uint16(48), bytes.uint16(50)];
  const curvesAt = (offset: number, count: number, entries: number) =>
    throughCurves(
      Array.from({ length: count }, (_, index) =>
        sampledCurve(bytes.fractions(offset + index * entries * valueSize, entries, valueSize)),
      ),
    );
  const inputOffset = valueSize === 1 ? 48 : 52;
  const gridOffset = inputOffset + inputs * inputEntries * valueSize;
  // Parts follow each other without gaps: 17 points at two bytes take 17 ** 3 * 4 * 2 = 39304
  // bytes.
  const outputOffset = gridOffset + size ** inputs * inks * valueSize;
  return [
    curvesAt(inputOffset, inputs, inputEntries),
    readGrid(bytes, gridOffset, [size, size, size], valueSize),
    curvesAt(outputOffset, inks, outputEntries),
  ];
}

/** Type "mBA "; all parts but the grid may be missing. */
function readMba(bytes: IccBytes): Stage[] {
  // Offsets count from the start of the table; 0 marks a missing part.
  const [labCurves, matrix, matrixCurves, grid, inkCurves] = [12, 16, 20, 24, 28].map((at) =>
    bytes.uint32(at),
  );
  if (!grid) throw new Error('ICC table has no grid');
  // The grid's header holds one size per axis, the value size at byte 16 and the points from byte
  // 20.
  const sizes = [0, 1, 2].map((axis) => bytes.uint8(grid + axis));
  const curvesAt = (offset: number, count: number) =>
    offset ? [throughCurves(readCurves(bytes.section(offset), count))] : [];
  return [
    ...curvesAt(labCurves, inputs),
    ...(matrix ? [throughMatrix(bytes.fixedNumbers(matrix, 12))] : []),
    ...curvesAt(matrixCurves, inputs),
    readGrid(bytes, grid + 20, sizes, bytes.uint8(grid + 16) === 1 ? 1 : 2),
    ...curvesAt(inkCurves, inks),
  ];
}

function readStages(bytes: IccBytes): Stage[] {
  const type = bytes.signature(0);
  if (type === 'mft1') return readMft(bytes, 1);
  if (type === 'mft2') return readMft(bytes, 2);
  if (type === 'mBA ') return readMba(bytes);
  throw new Error(`Unknown ICC table: ${type}`);
}

export function readLabToCmyk(bytes: IccBytes): LabToCmyk {
  if (bytes.uint8(8) !== inputs || bytes.uint8(9) !== inks) throw new Error('ICC table is not for CMYK');
  const encode = bytes.signature(0) === 'mft2' ? encodeLabForMft2 : encodeLab;
  const stages = readStages(bytes);
  return (lab) => {
    const [c, m, y, k] = stages.reduce<number[]>((values, stage) => stage(values), encode(lab)).map(clip);
    return { c, m, y, k };
  };
}
