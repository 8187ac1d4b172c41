import { clip } from '../clip';
import type { IccBytes } from './iccBytes';

export type IccCurve = (value: number) => number;

/** Reads between equally spaced samples. */
export function sampledCurve(samples: Float64Array): IccCurve {
  if (samples.length < 2) throw new Error('ICC curve has too few samples');
  return (value) => {
    const position = clip(value) * (samples.length - 1);
    const left = Math.min(Math.floor(position), samples.length - 2);
    return samples[left] + (position - left) * (samples[left + 1] - samples[left]);
  };
}

const parameterCounts = [1, 3, 4, 5, 7];

/** The function types 0 to 4 of "para": a power above `d`, a line below it. */
function parametricCurve(type: number, parameters: number[]): IccCurve {
  const [g, a = 1, b = 0, c = 0, d = 0, e = 0, f = 0] = parameters;
  const power = (value: number) => Math.max(0, a * value + b) ** g;
  if (type === 0) return power;
  if (type === 1) return (value) => (value >= -b / a ? power(value) : 0);
  if (type === 2) return (value) => (value >= -b / a ? power(value) : 0) + c;
  return (value) => (value >= d ? power(value) + e : c * value + f);
}

/** A curve of type "curv" or "para", and how many bytes it takes. */
function readCurve(bytes: IccBytes): { curve: IccCurve; length: number } {
  const type = bytes.signature(0);
  if (type === 'curv') {
    const count = bytes.uint32(8);
    const length = 12 + 2 * count;
    if (count === 0) return { curve: (value) => value, length };
    if (count === 1) return { curve: (value) => clip(value) ** (bytes.uint16(12) / 256), length };
    return { curve: sampledCurve(bytes.fractions(12, count, 2)), length };
  }
  const functionType = bytes.uint16(8);
  const count = parameterCounts[functionType];
  if (type !== 'para' || !count) throw new Error(`Unknown ICC curve: ${type}`);
  return { curve: parametricCurve(functionType, bytes.fixedNumbers(12, count)), length: 12 + 4 * count };
}

/** Curves that follow one another, each beginning at a multiple of four. */
export function readCurves(bytes: IccBytes, count: number): IccCurve[] {
  let offset = 0;
  return Array.from({ length: count }, () => {
    const { curve, length } = readCurve(bytes.section(offset));
    offset += Math.ceil(length / 4) * 4;
    return curve;
  });
}
